import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

TeamSelectAlreadyHaveClub_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 760
        height: googleButton.visible ? 420 : 330
        titleTerm: "Users/I have a club already"

        Label {
            width: parent.width; height: 76; align: Label.Align.Center; wraps: true; term: "Users/How to find your club"
        }
        Column {
            y: 92
            width: parent.width
            spacing: Look.gap

            MainButton {
                id: facebookButton; width: parent.width; height: 78; icon: "icons/social"; term: "Users/Facebook"
            }
            MainButton { id: googleButton; width: parent.width; height: 78; icon: "icons/play"; term: "Users/Google" }
        }
    }
}
