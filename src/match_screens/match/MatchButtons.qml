import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MatchButtonsBehaviour {
    id: buttons

    readonly property real side: 128  // help and facts stand there

    width: side + 196
    height: 160
    active: false  // before there is a match

    PageAssistantButton { id: helpButton; y: -2; active: false }
    IconButton { id: factsButton; x: 68; sign: "icons/info" }
    MainButton {
        id: skipButton; x: buttons.side; width: 196; height: 56
        kind: "quiet"; sign: "icons/doubleArrow"; term: "Misc/Skip"
    }
    MainButton {
        id: tacticsButton; x: buttons.side; y: 64; width: 196; height: 92
        icon: "icons/tactics"; term: "Matches/Tactics/Tactics"
    }
    MainButton {
        id: endButton; x: buttons.side; width: 196; height: 56
        kind: "quiet"; sign: "icons/doubleArrow"; term: "Misc/Skip"
    }
    MainButton {
        id: speedBtn

        x: buttons.side
        y: 64
        width: 196
        height: 92

        Row {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -3

            Repeater {
                model: 3

                Picture {
                    required property int index

                    visible: buttons.speed < 4
                    width: 44
                    height: 44
                    sprite: "icons/play"
                    opacity: index < buttons.speed ? 1 : 0.3
                }
            }
            Picture { visible: buttons.speed === 4; width: 60; height: 60; sprite: "icons/ball" }
        }
    }
    SceneItem {
        id: textPanel

        x: -width - 10  // a scorer's card hangs above the buttons
        y: -4
        width: notice.width
        height: 40
        active: false

        Chip { id: notice; term: "Matches/changes at next chance"; colour: Look.ink }
    }
}
