import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistant_ModalContentBehaviour {
    width: 1280
    height: 720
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
                    isTitle: true
                    fontSize: 36
                    smallestFontSize: 20
                    term: "Help/Advice/header"
                }
                Column {
                    id: buttonsTopic

                    x: 60
                    y: 100
                    spacing: 16

                    MainButton { width: 560; buttonColor: ButtonColor.Blue }
                    MainButton { width: 560; buttonColor: ButtonColor.Blue }
                    MainButton { width: 560; buttonColor: ButtonColor.Blue }
                    MainButton { width: 560; buttonColor: ButtonColor.Blue }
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
                        fontSize: 34
                        smallestFontSize: 20
                    }
                }
                BarButton { id: buttonHome; x: 40; y: 398; height: 72; icon: "icons/help" }
                Label { id: labelCounter; x: 130; y: 398; width: 120; height: 70; align: Label.Align.Center; isBold: true; fontSize: 26; color: "#8fd8cf" }
                BarButton { id: buttonTextPrevious; x: 280; y: 398; width: 100; height: 72; icon: "icons/back" }
                MainButton { id: buttonTextNext; x: 400; y: 396; term: "Misc/Next" }
            }
        }
        CloseButton { id: buttonClose; anchors { right: parent.right; top: parent.top; margins: -18 } }
    }
}
