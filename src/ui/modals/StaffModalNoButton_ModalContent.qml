import QtQuick
import Zyk.Ui

StaffModalNoButton_ModalContentBehaviour {
    id: content

    mainLabel: frames.words

    StaffPortrait { id: staffMember }
    StaffSpeechFrame {
        id: frames

        pointsToSpeaker: content.hasSpeaker

        MainButton { id: retryButton; width: 340; kind: "go" }
    }
}
