import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

TrainingCampBehaviour {
    id: camp

    property int number: 1

    Panel {
        anchors.fill: parent
        isPrize: camp.isFree
        inset: 14

        CampPicture {
            id: view; width: parent.width; height: parent.height - 254; camp: camp.number; isDark: !camp.isOpen
        }
        Plate {
            visible: camp.offer !== ""
            x: parent.width - 128
            y: -6
            width: 134
            height: 56
            radius: 14
            color: Look.reward
            edge: Look.ink
            edgeWidth: 3
            rotation: 5

            Label {
                anchors.fill: parent; align: Label.Align.Center; font: Look.title; color: Look.ink; text: camp.offer
            }
        }
        Column {
            y: view.height + 10
            width: parent.width
            opacity: camp.isOpen ? 1 : 0.55

            CampBalls {
                width: parent.width
                term: "Players/Quality/Defense"; quality: 3; count: camp.balls[0]; bonus: camp.bonusBalls[0]
            }
            CampBalls {
                width: parent.width
                term: "Players/Quality/Midfield"; quality: 2; count: camp.balls[1]; bonus: camp.bonusBalls[1]
            }
            CampBalls {
                width: parent.width
                term: "Players/Quality/Attack"; quality: 1; count: camp.balls[2]; bonus: camp.bonusBalls[2]
            }
        }
        Label {
            id: oldPrice

            y: parent.height - 70
            width: 96
            height: 70
            align: Label.Align.Center
            font: Look.label
            color: Look.quiet

            Plate { x: 4; y: 33; width: 88; height: 4; radius: 2; color: Look.danger; rotation: -8 }
        }
        PriceButton {
            id: buttonTrain; x: oldPrice.visible ? 104 : 0; y: parent.height - 70; width: parent.width - x; height: 70
            kind: "plain"; term: "Players/Training/Train"
        }
        MainButton {
            id: buttonTrainFree; y: parent.height - 70; width: parent.width; height: 70
            kind: "go"; pulses: true; term: "Players/Training/Train for free"; isFinal: true
        }
        Label {
            id: inactive; y: parent.height - 70; width: parent.width; height: 70
            align: Label.Align.Center; font: Look.label; color: Look.quiet
        }
    }
}
