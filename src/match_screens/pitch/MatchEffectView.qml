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

    component Holder: SceneItem { width: 200; height: 250 }
    component Icon: Item {
        readonly property alias picture: picture

        anchors.fill: parent

        Rectangle {
            visible: picture.visible; anchors.centerIn: parent; width: 150; height: 150
            radius: 75; color: Look.panel; border { width: 5; color: Look.white }
        }
        Picture { id: picture; anchors.centerIn: parent; width: 96; height: 96 }
    }

    component Card: CardFront { x: (200 - width) / 2; y: (250 - height) / 2 }
    component Arrow: Picture { y: -40; width: 64; height: 64 }  // beside the card, towards the middle

    Holder {
        id: leftHolder

        Icon { id: left }
        Card { id: leftCard }
        Arrow { id: subArrowDown; x: 194; sprite: "icons/matchSubOut" }
    }
    Holder { id: centerHolder; Icon { id: center } }
    Holder {
        id: rightHolder

        Icon { id: right }
        Card { id: rightCard }
        Arrow { id: subArrowUp; x: -64; sprite: "icons/matchSubIn" }
    }
}
