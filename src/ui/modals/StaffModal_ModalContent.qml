import QtQuick
import Zyk.Ui

StaffModal_ModalContentBehaviour {
    id: content

    mainLabel: frames.words
    mainButton: mainButton
    closeButton: closeButton
    staffMember: staffMember
    frames: frames

    StaffPortrait {
        id: staffMember
    }
    StaffSpeechFrame {
        id: frames

        pointsToSpeaker: content.hasSpeaker

        MainButton {
            id: mainButton

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            width: 320
        }
        CloseButton {
            id: closeButton

            anchors { right: parent.right; top: parent.top; margins: -18 }
        }
    }
}
