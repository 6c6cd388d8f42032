import QtQuick
import Zyk.Platform

// The one box: opaque, lit from above, with a shadow. What stands in it lies below its head.
SceneItem {
    id: panel

    property alias title: words.text
    property alias term: words.term
    property bool isOwn: false    // the club's mark at the head
    property bool isSunk: false   // empty places and what is still locked
    property bool isPrize: false  // something to claim: a golden edge
    property real inset: Look.inset
    property alias head: headPlace.data  // at the right of the title
    default property alias content: inside.data

    Halo { visible: !panel.isSunk; anchors { fill: parent; margins: -24; topMargin: -18; bottomMargin: -30 } }
    Plate {
        anchors.fill: parent
        radius: Look.round
        color: panel.isSunk ? Look.ink : panel.isPrize ? Look.reward : Look.rim
    }
    Plate {
        anchors { fill: parent; margins: panel.isPrize ? 3 : 0; topMargin: panel.isPrize ? 3 : 2 }
        radius: panel.isPrize ? Look.round - 3 : Look.round
        color: panel.isSunk ? Look.night : Qt.lighter(Look.panel, 1.22)
        low: panel.isSunk ? Look.night : Qt.darker(Look.panel, 1.12)
    }
    Slant {  // a floodlight's beam
        visible: !panel.isSunk && panel.width > 200
        x: panel.width * 0.58
        y: 4
        width: panel.width * 0.3
        height: panel.height - 8
        lean: Math.min(width * 0.6, height * 0.4)
        colour: Qt.alpha(Look.white, 0.055)
        low: Qt.alpha(Look.white, 0)
    }
    Item {
        id: headPlace

        visible: words.text !== ""
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: panel.inset; topMargin: 6 }
        height: 44

        Slant { visible: panel.isOwn; width: 16; height: 26; anchors.verticalCenter: parent.verticalCenter }
        Label {
            id: words; x: panel.isOwn ? 24 : 0; width: parent.width - x - (headPlace.children.length > 2 ? 60 : 0)
            height: parent.height
            font: Look.heading
        }
    }
    Item {
        id: inside

        anchors { fill: parent; margins: panel.inset; topMargin: words.text ? 54 : panel.inset }
    }
}
