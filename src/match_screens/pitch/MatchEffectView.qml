import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Players

MatchEffectViewBehaviour {
    id: view

    active: false
    leftImageComponent: left.picture
    centerImageComponent: center.picture
    rightImageComponent: right.picture

    component Holder: SceneItem { width: 300; height: 350 }
    component Icon: Item {
        readonly property alias picture: picture

        anchors.fill: parent

        Rectangle { visible: picture.visible; anchors.centerIn: parent; width: 250; height: 250; radius: 125; color: Look.panel; border { width: 7; color: Look.white } }
        Picture { id: picture; anchors.centerIn: parent; width: 160; height: 160 }
    }

    component Card: CardFront { x: (300 - width) / 2; y: (350 - height) / 2 }
    component Arrow: Picture { x: 258; y: -54; width: 76; height: 76 }

    Holder {
        id: leftHolder

        Icon { id: left }
        Card { id: leftCard }
        Arrow { id: subArrowDown; sprite: "icons/matchSubOut" }
    }
    Holder { id: centerHolder; Icon { id: center } }
    Holder {
        id: rightHolder

        Icon { id: right }
        Card { id: rightCard }
        Arrow { id: subArrowUp; sprite: "icons/matchSubIn" }
    }
}
