import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistant_ModalContentBehaviour {
    waiting: waiting
    holderTopicView: holderTopicView
    holderInfoView: holderInfoView
    buttonClose: buttonClose
    staffMember: staffMember
    buttonsTopic: buttonsTopic
    labelTextBody: labelTextBody
    labelCounter: labelCounter
    buttonTextNext: buttonTextNext
    buttonTextPrevious: buttonTextPrevious
    buttonHome: buttonHome
    canvasGroupTextBody: canvasGroupTextBody

    StaffPortrait { id: staffMember }
    ModalPanel {
        id: panel

        x: 530
        y: 120
        width: 680
        height: 500

        Waiting {
            id: waiting

            width: panel.width
            height: panel.height

            SceneItem {
                id: holderTopicView

                width: panel.width
                height: panel.height

                Label {
                    x: 40
                    y: 26
                    width: parent.width - 80
                    height: 50
                    align: Label.Align.Center
                    term: "Help/Advice/header"
                    font: Look.title
                }
                Column {
                    id: buttonsTopic

                    x: 60
                    y: 100
                    spacing: 16

                    MainButton { width: 560; kind: "plain" }
                    MainButton { width: 560; kind: "plain" }
                    MainButton { width: 560; kind: "plain" }
                    MainButton { width: 560; kind: "plain" }
                }
            }
            SceneItem {
                id: holderInfoView

                width: panel.width
                height: panel.height

                SceneItem {
                    id: canvasGroupTextBody

                    x: 50
                    y: 40
                    width: parent.width - 100
                    height: 320

                    Label {
                        id: labelTextBody

                        anchors.fill: parent
                        align: Label.Align.Center
                        wraps: true
                    }
                }
                IconButton { id: buttonHome; x: 40; y: 404; height: 60; sign: "icons/help" }
                Label { id: labelCounter; x: 130; y: 398; width: 120; height: 70; align: Label.Align.Center; color: Look.quiet; font: Look.label }
                IconButton { id: buttonTextPrevious; x: 290; y: 404; width: 90; height: 60; sign: "icons/back" }
                MainButton { id: buttonTextNext; x: 400; y: 396; term: "Misc/Next" }
            }
        }
        CloseButton { id: buttonClose; anchors { right: parent.right; top: parent.top; margins: -18 } }
    }
}
