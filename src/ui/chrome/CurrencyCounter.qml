import QtQuick
import Zyk.Platform
import Zyk.Ui

CurrencyCounterBehaviour {
    id: counter

    property color light
    property int slot

    width: 188
    height: 68
    buttonGraphics: buttonGraphics
    labelText: labelText

    SceneItem {
        id: buttonGraphics

        width: counter.width
        height: counter.height

        Rectangle {
            anchors { fill: parent; topMargin: 6; bottomMargin: 6 }
            radius: height / 2
            border { color: counter.light; width: 2 }
            gradient: Gradient {
                GradientStop { position: 0; color: "#04191d" }
                GradientStop { position: 1; color: "#0f4145" }
            }
        }
        SceneItem {
            x: 14
            width: parent.width - 68
            height: parent.height

            Label {
                id: labelText

                width: parent.width
                height: parent.height
                align: Label.Align.Center
                isTitle: true
                fontSize: 33
                smallestFontSize: 20
            }
        }
        Rectangle {
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            width: 34
            height: 34
            radius: 17
            color: counter.light

            Rectangle { anchors.centerIn: parent; width: 18; height: 4; radius: 2; color: "#06262a" }
            Rectangle { anchors.centerIn: parent; width: 4; height: 18; radius: 2; color: "#06262a" }
        }
        AlertBadge { slot: counter.slot; x: counter.width - 30; y: -6 }
    }
}
