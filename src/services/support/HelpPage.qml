import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

HelpPageBehaviour {
    anchors.fill: parent
    closeButton: closeButton

    ModalPanel {
        anchors.centerIn: parent
        width: 980
        height: 620
        titleTerm: "Game/Shop/Help"

        ScrollView {
            anchors { fill: parent; margins: 40; topMargin: 10 }
            content: answers
            clip: true

            SceneItem {
                id: answers

                width: 900
                height: list.height

                Column {
                    id: list

                    spacing: 14

                    HelpAnswer { question: "home10"; answers: ["home11a", "home12a", "home13a", "home14a"] }
                    HelpAnswer { question: "finances20a"; answers: ["finances21a", "finances22a", "finances23a", "finances27a"] }
                    HelpAnswer { question: "training40a"; answers: ["training41a", "training42a", "training43a", "training45a"] }
                    HelpAnswer { question: "cup10"; answers: ["cup11a", "cup12", "cup14"] }
                    HelpAnswer { question: "worldtour10"; answers: ["worldtour13", "worldtour14", "worldtour15"] }
                    HelpAnswer { question: "achievements10"; answers: ["achievements11", "achievements13"] }
                }
            }
        }
        CloseButton {
            id: closeButton

            anchors { top: parent.top; right: parent.right; topMargin: -90; rightMargin: -20 }
        }
    }
}
