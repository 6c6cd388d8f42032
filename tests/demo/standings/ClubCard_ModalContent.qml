import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

ClubCard_ModalContentBehaviour {
    name: name
    closeButton: closeButton

    ModalPanel {
        anchors.centerIn: parent

        Label { id: name; anchors { fill: parent; margins: 40; bottomMargin: 130 } align: Label.Align.Center; font: Look.title }
        MainButton { id: closeButton; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 } term: "Misc/Buttons/Okay" }
    }
}
