import QtQuick
import Zyk.Platform
import Zyk.Tactics

SliderEventsBehaviour {
    id: mentality

    readonly property real step: (height - 2 * slider.inset) / 6

    x: Look.isWide ? 40 : 0  // an island in a phone's screen hides what stands in the middle of its edge
    width: 60

    Plate { anchors.fill: parent; radius: 30; color: Look.ink }
    Rectangle {
        anchors { fill: parent; margins: 4 }
        radius: 26
        gradient: Gradient {
            GradientStop { position: 0; color: Look.mentalities[7] }
            GradientStop { position: 0.25; color: Look.mentalities[6] }
            GradientStop { position: 0.5; color: Look.mentalities[4] }
            GradientStop { position: 0.75; color: Look.mentalities[2] }
            GradientStop { position: 1; color: Look.mentalities[1] }
        }
    }
    Repeater {
        model: 7

        Rectangle {
            x: 19; y: slider.inset + index * mentality.step - 3; width: 22; height: 6
            radius: 3; color: Qt.alpha(Look.ink, 0.45)
        }
    }
    SliderBehaviour {
        id: slider; anchors.fill: parent; inset: 40; from: 1; to: 7; value: 4; wholeSteps: true; isVertical: true
    }
    Item {  // the handle carries the name
        x: -24
        y: slider.inset + (7 - slider.value) * mentality.step - height / 2
        width: 116
        height: 76

        Behavior on y { NumberAnimation { duration: Look.quick; easing.type: Easing.OutQuad } }

        Plate { anchors { fill: parent; topMargin: 4; bottomMargin: -4 } radius: 16; color: Qt.alpha(Look.ink, 0.6) }
        Plate { anchors.fill: parent; radius: 16; color: Look.white; edge: Look.ink; edgeWidth: 3 }
        Plate {
            x: 3; y: parent.height - 13; width: parent.width - 6; height: 10
            radius: 5; color: Look.mentalities[slider.value]
        }
        Label {
            id: text_Stance; anchors { fill: parent; margins: 4; bottomMargin: 14 }
            align: Label.Align.Center; wraps: true; font: Look.tag; color: Look.ink
        }
    }
}
