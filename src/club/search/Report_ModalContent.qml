import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Report_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 860
        height: 400
        titleTerm: "Users/Report this manager"
        buttons: [
            MainButton { id: cancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: report; width: 300; height: 72; kind: "danger"; icon: "icons/flag"; term: "Users/Report" }
        ]

        RoundFrame {
            width: 150

            ProfilePicture { id: managerPicture; anchors.fill: parent; isRound: true }
        }
        Label { id: reportedManager; x: 176; y: 14; width: parent.width - x; height: 38; font: Look.heading }
        WriteField {
            id: inputField; x: 176; y: 62; width: parent.width - x
            isSentence: true; hintTerm: "Users/What happened"; most: 100
        }
    }
}
