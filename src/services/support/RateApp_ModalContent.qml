import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

RateApp_ModalContentBehaviour {
    component View: SceneItem { width: parent.width; height: parent.height }
    component Header: Label {
        width: parent.width; height: 76; align: Label.Align.Center; wraps: true; font: Look.title
    }

    StaffPortrait { id: staffMember }
    Panel {
        x: parent.width / 2 - 90
        y: (parent.height - height) / 2
        width: 690
        height: 420
        inset: 26

        View {
            id: rateView

            Header { id: labelRateHeader }
            Row {
                id: stars

                x: (parent.width - width) / 2
                y: 96
                spacing: 12

                Repeater { model: 5; Picture { width: 100; height: 100; sprite: "icons/star" } }
            }
            SliderBehaviour {
                id: slider; x: stars.x; y: 84; width: stars.width; height: 124
                inset: 50; to: 4; value: 2; wholeSteps: true
            }
            Label {
                id: labelRateDescription; y: 212; width: parent.width; height: 60
                align: Label.Align.Center; wraps: true
            }
            MainButton {
                id: buttonRateSubmit; x: (parent.width - width) / 2; y: parent.height - height; width: 400; height: 78
                kind: "go"
            }
        }
        View {
            id: submitView

            active: false

            Header { term: "Game/Rate/whattoimprove" }
            WriteField {
                id: inputField; y: 92; width: parent.width; height: 112
                isSentence: true; term: "Users/Inbox/Write text here"
            }
            MainButton {
                id: buttonSubmitCancel; y: parent.height - height; width: 200; height: 78
                kind: "quiet"; term: "Misc/Skip"
            }
            MainButton {
                id: buttonSubmitConfirm; x: 212; y: parent.height - height; width: parent.width - x; height: 78
                kind: "go"; term: "Misc/Buttons/Submit"
            }
        }
        View {
            id: thanksView

            active: false

            Header { y: 100; term: "Game/Rate/thanks_feedback" }
            MainButton {
                id: buttonThanksOkay; x: (parent.width - width) / 2; y: parent.height - height; width: 400; height: 78
                kind: "go"; term: "Misc/Buttons/Okay"
            }
        }
    }
    CloseButton {
        id: closeButton; anchors { right: parent.right; top: parent.top; rightMargin: Look.edge; topMargin: 24 }
    }
}
