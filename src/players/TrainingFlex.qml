import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

TrainingFlexBehaviour {
    id: flex

    active: false
    blocksTaps: false
    width: 200
    height: 274

    Glow {
        id: cone; x: -40; y: -30; width: flex.width + 80; height: flex.height + 60; colour: Look.reward; strength: 0.9
    }
    SceneItem {
        id: personCanvas

        width: flex.width
        height: flex.height - 22

        Picture {
            x: (parent.width - width) / 2; y: parent.height - height; width: flex.height * 0.96; height: width * 0.912
            sprite: "staff/trainer"
        }
        Label {
            id: trainingLabel; y: parent.height - 62; width: parent.width; height: 60
            align: Label.Align.Center; font: Look.number; isOutlined: true
        }
    }
}
