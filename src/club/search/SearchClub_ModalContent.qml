import QtQuick
import Zyk.Club
import Zyk.Ui

SearchClub_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 900
        height: 640
        titleTerm: "Clubs/search_club_header"

        WriteField { id: searchfield; width: parent.width; icon: "icons/search"; hintTerm: "Clubs/search_club_text" }
        Waiting {
            id: waiting

            y: 82
            width: parent.width
            height: parent.height - y
            picture: "icons/search"

            Scroller { id: scroller; anchors.fill: parent }
        }
    }
}
