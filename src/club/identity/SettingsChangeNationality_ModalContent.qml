import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SettingsChangeNationality_ModalContentBehaviour {
    scroller: list
    errorText: mistake

    ModalPanel {
        id: panel

        anchors { centerIn: parent; verticalCenterOffset: 38 }
        width: 1000
        height: 580
        titleTerm: "Users/Where are you from"

        Scroller { id: list; anchors { fill: parent; bottomMargin: mistake.text ? 36 : 0 } }
        Label { id: mistake; y: parent.height - height; width: parent.width; height: 32; align: Label.Align.Center; font: Look.tag; color: Look.reward }
    }
}
