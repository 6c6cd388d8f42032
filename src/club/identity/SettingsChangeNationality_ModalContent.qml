import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SettingsChangeNationality_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors { centerIn: parent; verticalCenterOffset: 38 }
        width: 1000
        height: 580
        titleTerm: "Users/Where are you from"

        Scroller { id: scroller; anchors { fill: parent; bottomMargin: errorText.text ? 36 : 0 } }
        Label {
            id: errorText; y: parent.height - height; width: parent.width; height: 32
            align: Label.Align.Center; font: Look.tag; color: Look.reward
        }
    }
}
