import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistant_ModalContentBehaviour {
    buttonClose: panel.close

    StaffPortrait { id: staffMember }
    ModalPanel {
        id: panel

        x: parent.width / 2 - 90
        y: (parent.height - height) / 2
        width: 680
        height: 440
        titleTerm: "Help/Advice/header"

        Waiting {
            id: waiting

            anchors.fill: parent

            SceneItem {
                id: holderTopicView

                width: waiting.width
                height: waiting.height

                Column {
                    id: buttonsTopic

                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    spacing: Look.gap

                    MainButton { width: buttonsTopic.width }
                    MainButton { width: buttonsTopic.width }
                    MainButton { width: buttonsTopic.width }
                    MainButton { width: buttonsTopic.width }
                }
            }
            SceneItem {
                id: holderInfoView

                width: waiting.width
                height: waiting.height

                Label { id: labelTopic; width: parent.width; height: 40; align: Label.Align.Center; color: Look.quiet }
                SceneItem {
                    id: canvasGroupTextBody

                    y: 40
                    width: parent.width
                    height: parent.height - 130

                    Label {
                        id: labelTextBody; anchors.fill: parent
                        align: Label.Align.Center; wraps: true; font: Look.heading
                    }
                }
                IconButton { id: buttonHome; y: parent.height - height; sign: "icons/help"; signSize: 44 }
                Label {
                    id: labelCounter; x: 90; y: buttonHome.y; width: 120; height: buttonHome.height
                    align: Label.Align.Center; color: Look.quiet
                }
                IconButton {
                    id: buttonTextPrevious; x: buttonTextNext.x - width - Look.gap; y: buttonHome.y; sign: "icons/back"
                }
                MainButton {
                    id: buttonTextNext; x: parent.width - width; y: buttonHome.y; width: 260
                    kind: "go"; term: "Misc/Next"
                }
            }
        }
    }
}
