import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SettingsChangeClub_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 820
        height: 440
        titleTerm: "Clubs/FanSection/Change club"
        buttons: [
            MainButton { id: buttonCancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: buttonConfirmFree; width: 320; height: 72; kind: "go"; term: "Misc/Buttons/Confirm" },
            PriceButton { id: buttonConfirmZarvo; width: 320; height: 72; term: "Misc/Buttons/Confirm" }
        ]

        Waiting {
            id: waiting

            anchors.fill: parent

            Label {
                anchors.fill: parent
                wraps: true; align: Label.Align.Center; font: Look.face(false, 26)
                term: "Users/confirm_franchise_change"
            }
        }
    }
}
