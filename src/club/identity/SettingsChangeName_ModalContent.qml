import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SettingsChangeName_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 880
        height: 400
        titleTerm: "Users/Settings/Edit name"
        buttons: [
            MainButton { id: buttonCancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: buttonConfirm; width: 320; height: 72; kind: "go"; term: "Misc/Buttons/Confirm" }
        ]

        RoundFrame {
            width: 160
            frame: Look.club

            ProfilePicture { id: managerPicture; anchors.fill: parent; isRound: true }
        }
        WriteField { id: inputField; x: 196; y: 14; width: parent.width - x; term: "Users/Manager Name"; most: 40 }
        Label { id: errorText; x: 196; y: 120; width: parent.width - x; height: 34; font: Look.tag; color: Look.reward }
    }
}
