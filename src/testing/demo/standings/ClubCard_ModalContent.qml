import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

ClubCard_ModalContentBehaviour {
    ModalPanel {
        anchors.centerIn: parent
        titleTerm: "Clubs/Club"

        Label { id: name; anchors.fill: parent; align: Label.Align.Center; font: Look.title }
    }
}
