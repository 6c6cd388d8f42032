import QtQuick
import Zyk.Club
import Zyk.Ui

SortByCountry_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1090
        height: 620
        titleTerm: "Clubs/Select Country"

        Scroller { id: scroller; anchors.fill: parent }
    }
}
