import QtQuick
import Zyk.Competitions
import Zyk.Platform

LeaguePlaceBehaviour {
    id: place

    readonly property bool isBright: Look.inkOn(colour) === Look.ink  // white figures and marks need a deeper ground
    readonly property color ground: isBright ? Qt.darker(colour, 1.9) : colour

    implicitWidth: 92
    implicitHeight: 52

    Plate { anchors.fill: parent; radius: 12; color: place.ground; low: Qt.darker(place.ground, 1.3) }
    Label { width: 50; height: parent.height; align: Label.Align.Center; font: Look.heading; text: place.number }
    Picture {
        x: 45; y: (parent.height - height) / 2; width: 42; height: 42
        sprite: place.mark; tint: place.isSign ? Look.quiet : Look.white
    }
}
