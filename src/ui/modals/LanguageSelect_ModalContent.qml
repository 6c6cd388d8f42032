import QtQuick
import Zyk.Platform
import Zyk.Ui

LanguageSelect_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 820
        height: 600
        titleTerm: "Users/Settings/Language"

        Waiting {
            id: waiting

            anchors.fill: parent

            Scroller { id: scroller; anchors.fill: parent }
            Picture {
                visible: scroller.goesOn
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: -22 }
                width: 40
                height: 40
                sprite: "icons/expandPanelExpand"
            }
        }
    }
}
