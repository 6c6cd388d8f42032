import QtQuick
import Zyk.Platform
import Zyk.Ui

// What somebody of the staff says. The nose of the frame points to him.
SceneItem {
    id: speech

    property alias words: wordsLabel
    property bool pointsToSpeaker: true
    default property alias content: panel.content

    width: 1280
    height: 720
    anchors { centerIn: parent; horizontalCenterOffset: 38 }

    Rectangle {
        visible: speech.pointsToSpeaker
        x: 540
        y: 330
        width: 56
        height: 56
        rotation: 45
        color: "#0c3b3f"
        border { color: "#2f7f7c"; width: 2 }
    }
    ModalPanel {
        id: panel

        x: 566
        y: 150
        width: 620
        height: 410

        Label {
            id: wordsLabel

            anchors { fill: parent; leftMargin: 48; rightMargin: 48; topMargin: 40; bottomMargin: 130 }
            align: Label.Align.Center
            wraps: true
        }
    }
}
