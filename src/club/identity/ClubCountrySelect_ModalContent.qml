import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubCountrySelect_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors { centerIn: parent; verticalCenterOffset: 38 }
        width: 1090
        height: 580
        titleTerm: "Clubs/Select club country"
        buttons: [
            MainButton { id: cancel; width: 220; height: 72; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: confirm; width: 320; height: 72; kind: "go"; term: "Misc/Buttons/Confirm" },
            PriceButton { id: confirmZarvo; width: 320; height: 72; kind: "reward"; term: "Misc/Buttons/Confirm" }
        ]

        Scroller { id: scroller; anchors { fill: parent; bottomMargin: errorText.text ? 36 : 0 } }
        Label {
            id: errorText; y: parent.height - height; width: parent.width; height: 32
            align: Label.Align.Center; font: Look.tag; color: Look.reward
        }
    }
}
