import QtQuick
import Zyk.Ui

StaffModal_ModalContentBehaviour {
    id: content

    width: 1280
    height: 720
    mainLabel: speech.words
    mainButton: answer
    closeButton: cross
    staffMember: person
    frames: speech

    StaffPortrait {
        id: person
    }
    StaffSpeechFrame {
        id: speech

        pointsToSpeaker: content.hasSpeaker

        MainButton {
            id: answer

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            width: 320
        }
        CloseButton {
            id: cross

            anchors { right: parent.right; top: parent.top; margins: -18 }
        }
    }
}
