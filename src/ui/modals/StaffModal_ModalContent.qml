import QtQuick
import Zyk.Platform
import Zyk.Ui

StaffModal_ModalContentBehaviour {
    id: content

    mainLabel: frames.words

    StaffPortrait { id: staffMember }
    StaffSpeechFrame {
        id: frames

        pointsToSpeaker: content.hasSpeaker

        MainButton { id: mainButton; width: 340; kind: "go" }
    }
    MainButton { id: wayOn; active: false; pulses: true }
    CloseButton {
        id: closeButton; anchors { right: parent.right; top: parent.top; rightMargin: Look.edge; topMargin: 24 }
    }
}
