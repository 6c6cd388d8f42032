import QtQuick
import Zyk.Platform
import Zyk.Tactics

FieldPositionBoxBehaviour {
    id: place

    width: 120
    height: 100

    Plate {
        visible: !place.isTaken
        anchors.centerIn: parent
        width: 58
        height: 58
        radius: 29
        color: Qt.darker(place.circle, 1.9)
        edge: place.circle
        edgeWidth: 4

        Label { id: text_Position; anchors.fill: parent; align: Label.Align.Center; font: Look.tag }
    }
}
