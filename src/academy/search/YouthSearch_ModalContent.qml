import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Ui

YouthSearch_ModalContentBehaviour {
    warningLabel: warningHolder.words
    buttonClose: panel.close

    component Choices: Row {
        id: line

        required property var choices
        readonly property real each: (panel.width - 52 - 12 * (choices.length - 1)) / choices.length

        spacing: 12

        Repeater {
            model: line.choices

            WishTile {
                required property var modelData; width: line.each; term: modelData[0]; icon: modelData[1]
                sign: modelData[2] || ""; quality: modelData[3] || 0
            }
        }
    }

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1000
        height: 600
        titleTerm: "Players/Youth/Customize your youth searches"
        buttons: MainButton { id: buttonUpdate; width: 300; height: 72; term: "Players/Apply changes" }

        Label { height: 30; font: Look.note; color: Look.quiet; term: "Players/Headers/Position" }
        Choices {
            id: positionGroup

            y: 32
            choices: [
                ["Players/Youth/Any", "icons/squad"],
                ["Players/Tactics/Subs/Goalkeeper", "", "Players/Goalkeeper.shortened", 4],
                ["Players/Tactics/Subs/Defender", "", "Players/Defense.shortened", 3],
                ["Players/Tactics/Subs/Midfielder", "", "Players/Midfield.shortened", 2],
                ["Players/Tactics/Subs/Forward", "", "Players/Attack.shortened", 1]
            ]
        }
        Label { y: 182; height: 30; font: Look.note; color: Look.quiet; term: "Players/Player Type" }
        Choices {
            id: playerGroup

            y: 214
            choices: [
                ["Players/Youth/Any", "icons/squad"], ["Players/Technical", "icons/ball"],
                ["Players/Committed", "market/committed"], ["Players/Powerful", "market/powerful"]
            ]
        }
    }
    Chip {
        id: warningHolder; x: panel.x + 26; y: panel.y + panel.height - 82; height: 44
        icon: "effects/credits"; colour: Look.reward
    }
}
