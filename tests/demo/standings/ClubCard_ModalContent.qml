import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

ClubCard_ModalContentBehaviour {
    width: 1280
    height: 720
    name: name
    closeButton: closeButton

    ModalPanel {
        anchors.centerIn: parent

        Label { id: name; anchors { fill: parent; margins: 40; bottomMargin: 130 } align: Label.Align.Center; isTitle: true; fontSize: 40; smallestFontSize: 20 }
        MainButton { id: closeButton; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 } term: "Misc/Buttons/Okay" }
    }
}
