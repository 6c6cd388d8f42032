import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubInfoEdit_ModalContentBehaviour {
    id: modal

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 880
        height: 480
        titleTerm: modal.header
        buttons: [
            MainButton { id: buttonCancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: buttonConfirm; width: 320; height: 72; kind: "go"; term: "Misc/Buttons/Confirm" }
        ]

        Glow { x: -40; y: -20; width: 320; height: 300; colour: Look.club; strength: 0.6 }
        ShirtPicture { id: shirt; x: 4; y: 8; width: 236; height: 236 }
        WriteField { id: inputField; x: 272; width: parent.width - x; term: modal.firstHeader; most: modal.most }
        WriteField {
            id: secondaryInputField; x: 272; y: 106; width: parent.width - x
            term: modal.secondaryHeader; most: modal.mostOfSecond
        }
        Label { id: errorText; x: 272; y: 212; width: parent.width - x; height: 34; font: Look.tag; color: Look.reward }
    }
}
