import QtQuick
import Zyk.Ui

StaffModalNoButton_ModalContentBehaviour {
    id: content

    width: 1280
    height: 720
    mainLabel: speech.words
    retryButton: retry
    staffMember: person
    frames: speech

    StaffPortrait {
        id: person
    }
    StaffSpeechFrame {
        id: speech

        pointsToSpeaker: content.hasSpeaker

        MainButton {
            id: retry

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            width: 320
        }
    }
}
