import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

HelpPageBehaviour {
    closeButton: panel.close

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 980
        height: 640
        titleTerm: "Game/Shop/Help"

        ScrollView {
            anchors.fill: parent
            content: answers
            clip: true

            SceneItem {
                id: answers

                width: 928
                height: list.height

                Column {
                    id: list

                    width: parent.width
                    spacing: Look.inset

                    Column {
                        width: list.width
                        spacing: 4

                        HelpAnswer { width: list.width; question: "payments10"; answers: ["payments11", "payments12"] }
                        Label { id: paymentsContact; width: list.width; wraps: true; color: Look.quiet }
                    }
                    HelpAnswer {
                        width: list.width; question: "home10"; answers: ["home11a", "home12a", "home13a", "home14a"]
                    }
                    HelpAnswer {
                        width: list.width
                        question: "finances20a"; answers: ["finances21a", "finances22a", "finances23a", "finances27a"]
                    }
                    HelpAnswer {
                        width: list.width
                        question: "training40a"; answers: ["training41a", "training42a", "training43a", "training45a"]
                    }
                    HelpAnswer { width: list.width; question: "cup10"; answers: ["cup11a", "cup12", "cup14"] }
                    HelpAnswer {
                        width: list.width
                        question: "worldtour10"; answers: ["worldtour13", "worldtour14", "worldtour15"]
                    }
                    HelpAnswer {
                        width: list.width; question: "achievements10"; answers: ["achievements11", "achievements13"]
                    }
                }
            }
        }
    }
}
