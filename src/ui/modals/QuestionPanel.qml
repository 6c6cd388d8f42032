import QtQuick
import Zyk.Platform
import Zyk.Ui

// Words, and a yes and a no below them.
ModalPanel {
    id: panel

    property alias words: wordsLabel
    property alias yes: yesButton
    property alias yesTerm: yesButton.term
    property alias yesColor: yesButton.buttonColor
    property alias no: noButton
    property alias hasNo: noButton.visible
    property alias close: closeCross

    Label {
        id: wordsLabel

        anchors { fill: parent; topMargin: 24; bottomMargin: 130; leftMargin: 64; rightMargin: 64 }
        align: Label.Align.Center
        wraps: true
    }
    Row {
        anchors { bottom: parent.bottom; bottomMargin: 34; horizontalCenter: parent.horizontalCenter }
        spacing: 28

        MainButton {
            id: noButton

            term: "Misc/Buttons/Cancel"
            kind: "quiet"
        }
        MainButton {
            id: yesButton
        }
    }
    CloseButton {
        id: closeCross

        parent: panel
        anchors { right: parent.right; top: parent.top; margins: -18 }
    }
}
