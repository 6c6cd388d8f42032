import QtQuick
import Zyk.Platform

// More for the same price, or the same for less: "+25%", "-20%".
SceneItem {
    property alias text: words.text

    width: 84
    height: width
    visible: words.text !== ""
    turn: Qt.vector3d(0, 0, -10)

    Picture { anchors.fill: parent; sprite: "shop/sticker" }
    Label {
        id: words; anchors { fill: parent; margins: 12 } align: Label.Align.Center; font: Look.label; color: Look.ink
    }
}
