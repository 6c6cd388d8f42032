import QtQuick
import Zyk.Ui

LanguageSelect_ModalContentBehaviour {
    width: 1280
    height: 720
    scroller: list
    closeButton: cross

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 760
        height: 560
        titleTerm: "Users/Settings/Language"

        Scroller { id: list; anchors { fill: parent; leftMargin: 34; rightMargin: 34; topMargin: 20; bottomMargin: 20 } }
        CloseButton { id: cross; parent: panel; anchors { right: parent.right; top: parent.top; margins: -18 } }
    }
}
