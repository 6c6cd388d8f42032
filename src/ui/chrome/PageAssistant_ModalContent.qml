import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistant_ModalContentBehaviour {
    width: 1280
    height: 720
    holderTopicView: topicView
    holderInfoView: infoView
    buttonClose: cross
    staffMember: person
    buttonsTopic: topics
    labelTextBody: advice
    labelCounter: counter
    buttonTextNext: next
    buttonTextPrevious: previous
    buttonHome: home
    canvasGroupTextBody: body

    StaffPortrait { id: person }
    ModalPanel {
        id: panel

        x: 530
        y: 120
        width: 680
        height: 500

        SceneItem {
            id: topicView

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
                id: topics

                x: 60
                y: 100
                spacing: 16

                MainButton { width: 560; buttonColor: MainButton.Blue }
                MainButton { width: 560; buttonColor: MainButton.Blue }
                MainButton { width: 560; buttonColor: MainButton.Blue }
                MainButton { width: 560; buttonColor: MainButton.Blue }
            }
        }
        SceneItem {
            id: infoView

            width: panel.width
            height: panel.height

            SceneItem {
                id: body

                x: 50
                y: 40
                width: parent.width - 100
                height: 320

                Label {
                    id: advice

                    anchors.fill: parent
                    align: Label.Align.Center
                    wraps: true
                    fontSize: 34
                    smallestFontSize: 20
                }
            }
            BarButton { id: home; x: 40; y: 398; height: 72; icon: "icons/help" }
            Label { id: counter; x: 130; y: 398; width: 120; height: 70; align: Label.Align.Center; isBold: true; fontSize: 26; color: "#8fd8cf" }
            BarButton { id: previous; x: 280; y: 398; width: 100; height: 72; icon: "icons/back" }
            MainButton { id: next; x: 400; y: 396; term: "Misc/Next" }
        }
        CloseButton { id: cross; anchors { right: parent.right; top: parent.top; margins: -18 } }
    }
}
