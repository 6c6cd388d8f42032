import QtQuick
import Zyk.Platform
import Zyk.Ui

DataError_MoadalContentBehaviour {
    id: content

    property alias sign: picture.sprite
    property alias titleTerm: panel.titleTerm
    property alias message: errorMsg.term

    buttonClose: buttonClose
    errorMsg: errorMsg

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        titleTerm: "Game/Error/Sorry"

        Picture {
            id: picture

            anchors { top: parent.top; topMargin: 8; horizontalCenter: parent.horizontalCenter }
            width: 84
            height: 84
            sprite: "icons/warning"
        }
        Label {
            id: errorMsg

            anchors { fill: parent; topMargin: 100; bottomMargin: 120; leftMargin: 56; rightMargin: 56 }
            align: Label.Align.Center
            wraps: true
        }
        MainButton {
            id: buttonClose

            anchors { bottom: parent.bottom; bottomMargin: 30; horizontalCenter: parent.horizontalCenter }
            width: 280
            term: "Misc/Buttons/Okay"
        }
    }
}
