import QtQuick
import Zyk.Platform

// What a training has just added: a small green figure at the corner of what grew.
Plate {
    id: gain

    property int value: 0
    property int shown: 0  // stays while the figure shrinks

    onValueChanged: if (value > 0) shown = value

    width: 44
    height: 30
    radius: 9
    color: Look.go
    edge: Look.ink
    edgeWidth: 2
    scale: value > 0 ? 1 : 0

    Behavior on scale { NumberAnimation { duration: Look.calm; easing.type: Easing.OutBack } }

    Label { anchors.fill: parent; align: Label.Align.Center; font: Look.tag; color: Look.ink; text: "+" + gain.shown }
}
