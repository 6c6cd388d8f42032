import QtQuick
import Zyk.Settings
import Zyk.Platform
import Zyk.Ui

SettingsEmail_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 880
        height: 380
        titleTerm: "Users/Settings/Edit"
        buttons: [
            MainButton { id: buttonCancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: buttonConfirm; width: 320; height: 72; kind: "go"; term: "Misc/Buttons/Confirm" }
        ]

        WriteField {
            id: inputField; width: parent.width
            term: "Users/E-mail"; hints: Qt.ImhEmailCharactersOnly | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
        }
        Label { id: errorText; y: 108; width: parent.width; height: 34; font: Look.tag; color: Look.reward }
    }
}
