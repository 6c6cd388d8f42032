import QtQuick
import Zyk.Platform
import Zyk.Ui

// The raised plate of a button. Its face sinks under the finger, with all that stands on it.
SceneItem {
    id: plate

    required property MainButtonBehaviour button
    property bool glows: false
    default property alias content: face.data

    width: button.width
    height: button.height

    Halo {
        visible: plate.glows
        anchors { fill: parent; margins: -26 }
        sprite: plate.button.color === Look.reward ? "effects/glowReward" : "effects/glowGo"
        opacity: 0.75
    }
    Plate {  // its thickness
        anchors { fill: parent; topMargin: 10 }
        radius: 14
        color: Qt.darker(plate.button.color, 1.75)
    }
    Item {
        id: face

        y: plate.button.isPressed ? 5 : 0
        width: parent.width
        height: parent.height - 6

        Behavior on y { NumberAnimation { duration: Look.quick / 2 } }

        Plate { anchors.fill: parent; radius: 14; color: Qt.lighter(plate.button.color, 1.45) }
        Plate {
            anchors { fill: parent; topMargin: 3 }
            radius: 13
            color: Qt.lighter(plate.button.color, 1.1)
            low: Qt.darker(plate.button.color, 1.1)
        }
    }
    Loader {  // a claim that waits
        active: plate.glows && plate.button.color === Look.reward
        x: plate.width - 40
        y: -16

        sourceComponent: Shine { width: 56; height: 56; Picture { anchors.fill: parent; sprite: "effects/spark" } }
    }
}
