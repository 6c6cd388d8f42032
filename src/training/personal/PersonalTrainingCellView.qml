import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Training
import Zyk.Ui

PersonalTrainingCellViewBehaviour {
    id: cell

    readonly property color ink: isChosen ? Look.ink : Look.white

    height: 84

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        Plate {
            visible: cell.isChosen; x: -20; width: cell.width; height: parent.height; radius: 12; color: Look.white
        }
        Portrait {
            id: playerProfileTexture; x: -10; y: 5; width: 70; backgroundColor: cell.isChosen ? Look.raised : Look.night
        }
        Label {
            id: playerNameText; x: 72; width: qualities.x - 78; height: parent.height
            font: Look.heading; color: cell.ink
        }
        TrainedQualities { id: qualities; x: parent.width - width - 128; y: 9 }
        Label {
            id: priceText; x: parent.width - width; width: 116; height: parent.height
            align: Label.Align.Center; font: Look.label; color: cell.ink
        }
        Picture { id: homegrownMark; x: parent.width - 22; width: 32; height: 32; sprite: "icons/youth" }
    }
}
