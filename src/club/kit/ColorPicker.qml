import QtQuick
import Zyk.Club
import Zyk.Platform

ColorPickerBehaviour {
    id: tools

    readonly property color pure: Qt.hsva(slider.value, 1, 1, 1)

    Rectangle { anchors { fill: picker; margins: -4 } radius: 6; color: Look.ink }
    ColorField {
        id: picker

        width: parent.width - 96
        height: parent.height - 82

        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Look.white }
                GradientStop { position: 1; color: tools.pure }
            }
        }
        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                GradientStop { position: 0; color: "transparent" }
                GradientStop { position: 1; color: "black" }
            }
        }
        Plate {
            x: picker.value.x * parent.width - 29; y: (1 - picker.value.y) * parent.height - 29; width: 58; height: 58
            radius: 29; color: Look.ink
        }
        Plate {
            x: picker.value.x * parent.width - 26; y: (1 - picker.value.y) * parent.height - 26; width: 52; height: 52
            radius: 26; color: Look.white
        }
        Plate {
            x: picker.value.x * parent.width - 20; y: (1 - picker.value.y) * parent.height - 20; width: 40; height: 40
            radius: 20; color: tools.color
        }
    }
    Rectangle { anchors { fill: slider; margins: -4 } radius: 14; color: Look.ink }
    SliderBehaviour {
        id: slider

        y: parent.height - height
        width: picker.width
        height: 56

        Rectangle {
            anchors.fill: parent
            radius: 10
            gradient: Gradient {
                orientation: Gradient.Horizontal

                GradientStop { position: 0; color: "#f00" }
                GradientStop { position: 1 / 6; color: "#ff0" }
                GradientStop { position: 2 / 6; color: "#0f0" }
                GradientStop { position: 3 / 6; color: "#0ff" }
                GradientStop { position: 4 / 6; color: "#00f" }
                GradientStop { position: 5 / 6; color: "#f0f" }
                GradientStop { position: 1; color: "#f00" }
            }
        }
        Plate {
            x: slider.share * parent.width - 15; y: -8; width: 30; height: 72
            radius: 12; color: Look.white; edge: Look.ink; edgeWidth: 3
        }
    }
    Column {
        id: primaries

        x: parent.width - width
        spacing: 12

        ColorChip {}
        ColorChip {}
        ColorChip {}
    }
    Plate {
        x: parent.width - width; y: 252; width: 72; height: parent.height - y
        radius: 14; color: tools.color; edge: Look.white; edgeWidth: 4
    }
}
