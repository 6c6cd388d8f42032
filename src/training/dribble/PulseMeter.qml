import QtQuick
import Zyk.Platform
import Zyk.Ui

// What the run is worth so far. It fills from below.
SceneItem {
    id: meter

    property real pulse: 0
    readonly property int steps: 12
    readonly property real each: (height - 20) / steps

    width: 150

    Plate { width: 64; height: parent.height; radius: 20; color: Look.ink }
    Repeater {
        model: meter.steps

        Plate {
            required property int index
            readonly property bool isOn: (meter.steps - index) / meter.steps <= meter.pulse + 0.04

            x: 8
            y: 10 + index * meter.each
            width: 48
            height: meter.each - 5
            radius: 7
            color: !isOn ? Look.night : index < 3 ? Look.reward : index < 7 ? Look.own : Look.go
        }
    }
    Chip { x: 72; y: 8; text: Figures.perCent("+20"); colour: Look.reward }
    Chip { x: 72; y: meter.height * 0.4; text: Figures.perCent("+10"); colour: Look.white }
}
