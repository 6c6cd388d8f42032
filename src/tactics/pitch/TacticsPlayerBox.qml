import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerBoxBehaviour {
    id: token

    readonly property real widest: 136  // of his name
    readonly property bool isLit: suits.a > 0

    width: 120
    height: 100

    Plate { x: 29; y: 66; width: 62; height: 16; radius: 8; color: Qt.alpha(Look.ink, 0.4) }
    SceneItem {
        id: flashSpawnEffect; x: 10; y: -16; width: 100; height: 100; opacity: 0; visible: opacity > 0
        Picture { anchors.fill: parent; sprite: "effects/flash"; tint: Look.reward }
    }
    Portrait {
        id: playerPicture

        x: 26
        width: 68
        frame: token.isPicked ? Look.white : token.isLit ? token.suits : token.isOut ? Look.danger :
            token.isBest ? Look.reward : Look.rim
        backgroundColor: token.isPicked ? Look.reward : token.isLit ? Qt.darker(token.suits, 1.7) : Look.raised
    }
    Plate {  // his name ends where the next row's faces begin
        y: 58
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(token.widest, text_Name.implicitWidth + 16)
        height: 26
        radius: 8
        color: token.isPicked ? Look.white : Look.ink

        Label {
            id: text_Name; anchors.centerIn: parent; width: Math.min(implicitWidth, token.widest - 12)
            height: parent.height
            align: Label.Align.Center; font: Look.tag; color: token.isPicked ? Look.ink : Look.white
        }
    }
    CircleSkill { id: skillCircle; y: 12; width: 48 }
    Picture { id: starPlayerStar; x: 82; y: 24; width: 34; height: 34; sprite: "icons/star"; active: false }
    Picture { id: statusIcon; x: 80; y: starPlayerStar.visible ? -10 : 12; width: 32; height: 32; active: false }
}
