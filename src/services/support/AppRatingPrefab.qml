import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

AppRatingBehaviour {
    anchors.fill: parent
    z: 900
    active: false
    takesTaps: true

    ModalShade {}
    ModalPanel {
        anchors.centerIn: parent
        width: 800
        height: 400
        title: headerText.text
        close.active: false
        buttons: [
            MainButton { id: noBtn; width: 230; active: false; kind: "quiet" },
            MainButton { id: laterBtn; width: 280; kind: "quiet" },
            MainButton { id: rateBtn; width: 280; kind: "go" }
        ]

        Label { id: headerText; visible: false }
        Row {
            id: stars

            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Look.gap

            Repeater {
                model: 5

                Picture { width: 64; height: 64; sprite: "text/02" }
            }
        }
        Label {
            id: mainText; anchors { fill: parent; topMargin: stars.height + 10 }
            align: Label.Align.Center; wraps: true; font: Look.face(false, 26)
        }
    }
}
