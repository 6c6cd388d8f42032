import QtQuick
import Zyk.Ui

LanguageSelect_ModalContentBehaviour {
    waiting: waiting
    scroller: scroller
    closeButton: closeButton

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 760
        height: 560
        titleTerm: "Users/Settings/Language"

        Waiting {
            id: waiting

            anchors { fill: parent; leftMargin: 34; rightMargin: 34; topMargin: 20; bottomMargin: 20 }

            Scroller { id: scroller; anchors.fill: parent }
        }
        CloseButton { id: closeButton; parent: panel; anchors { right: parent.right; top: parent.top; margins: -18 } }
    }
}
