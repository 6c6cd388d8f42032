import QtQuick
import Zyk.Fans
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

FranchiseFan_ModalContentBehaviour {
    id: modal

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1080
        height: 670
        titleTerm: "Clubs/FanSection/Choose your club"

        Waiting {
            id: waiting

            anchors.fill: parent
            picture: "icons/fans"

            TeamSelectScrollerController { id: lists; anchors.fill: parent }
        }
        SceneItem {
            id: confirm

            width: parent.width
            height: parent.height
            takesTaps: true

            Panel {
                anchors.fill: parent

                Glow { x: parent.width / 2 - 340; y: -60; width: 680; height: 520; colour: modal.colour; strength: 0.9 }
                ShirtPicture { id: shirt; x: (parent.width - width) / 2; y: 10; width: 290; height: 290 }
                Label {
                    id: clubName; y: 312; width: parent.width; height: 60; align: Label.Align.Center; font: Look.title
                }
                MainButton {
                    id: btnCancel; x: parent.width / 2 - width - 8; y: parent.height - height; width: 300; height: 76
                    kind: "quiet"; term: "Misc/Buttons/Cancel"
                }
                PriceButton {
                    id: btnConfirm; x: parent.width / 2 + 8; y: btnCancel.y; width: 300; height: 76; kind: "go"
                }
            }
        }
    }
}
