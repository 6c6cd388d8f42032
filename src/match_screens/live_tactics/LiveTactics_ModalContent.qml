import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

LiveTactics_ModalContentBehaviour {
    id: content

    movementsLeftText: moves.value
    subsLeftTextValue: substitutions.value
    atackingStyle: style.button
    focusSide: focus.button

    component Figure: Plate {
        readonly property alias value: value
        property alias term: what.term

        width: (side.width - 2 * side.inset - 20) * 0.29
        height: 84
        radius: 12
        color: Look.night

        Label {
            id: what; x: 6; y: 6; width: parent.width - 12; height: 26
            align: Label.Align.Center; font: Look.note; color: Look.quiet
        }
        Label { id: value; y: 32; width: parent.width; height: 46; align: Label.Align.Center; font: Look.title }
    }
    component Tactic: Item {
        readonly property alias button: button
        property alias term: what.term

        width: (side.width - 2 * side.inset - 10) / 2
        height: 96

        Label { id: what; x: 4; width: parent.width - 8; height: 26; font: Look.note; color: Look.quiet }
        MainButton { id: button; y: 28; width: parent.width; height: 64; kind: "quiet" }
    }

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.75 }  // the match goes on behind
    PageRoom {
        id: room

        SliderEvents { id: tacticsSlider; z: 1; y: 14; height: room.height - y }
        TacticsField {
            id: tacticsField; x: tacticsSlider.x + 96; y: 14; width: side.x - Look.gap - x; height: room.height - y
        }
        Panel {
            id: side

            anchors.right: parent.right
            y: 14
            width: Look.isWide ? 470 : 410
            height: room.height - y
            inset: 14

            Row {
                id: figures

                spacing: 10

                LineUpStrengthBehaviour {
                    id: strength

                    z: 1
                    width: (side.width - 2 * side.inset - 20) * 0.42
                    height: 84
                    strength: sum
                    strengthIntLabel: gain.words

                    Plate { anchors.fill: parent; radius: 12; color: Look.night }
                    SceneItem {
                        id: flare; x: 34 - width / 2; y: 42 - height / 2; width: 170; height: 170; opacity: 0
                        Picture { anchors.fill: parent; sprite: "effects/flash" }
                    }
                    SceneItem {
                        id: badge; x: 10; y: 18; width: 48; height: 48
                        Picture { anchors.fill: parent; sprite: "icons/club" }
                    }
                    Label { id: sum; x: 64; width: parent.width - x - 6; height: parent.height; font: Look.title }
                    Chip { id: gain; x: parent.width - width + 6; y: -8; active: false; colour: Look.go }
                }
                Figure { id: moves; term: "Matches/LiveTactics/Moves" }
                Figure { id: substitutions; term: "Matches/LiveTactics/Substitutions" }
            }
            Row {
                id: tactics

                y: 92
                spacing: 10

                Tactic { id: style; term: "Players/Tactics/Style" }
                Tactic { id: focus; term: "Players/Tactics/Focus" }
            }
            SceneItem {
                id: liveTacticList

                y: 196
                width: parent.width

                Column {
                    width: parent.width
                    spacing: 6

                    PlayerChangeRow { width: parent.width }
                    PlayerChangeRow { width: parent.width }
                    PlayerChangeRow { width: parent.width }
                    PlayerChangeRow { width: parent.width }
                    PlayerChangeRow { width: parent.width }
                }
            }
            LiveTacticsChangeList { id: tacticsChangePanel; y: 196; width: parent.width }
            IconButton { id: refreshButton; anchors.bottom: parent.bottom; width: 68; height: 68; sign: "icons/reload" }
            MainButton {
                id: submit; anchors { right: parent.right; bottom: parent.bottom } width: parent.width - 80; height: 68
                kind: "go"; term: "Matches/LiveTactics/Send changes"
            }
        }
        SceneItem {
            id: resetPanel

            x: tacticsField.x + (tacticsField.width - width) / 2
            y: tacticsField.y + tacticsField.height / 2 - height
            width: notice.width + 48
            height: 68

            Halo { anchors { fill: parent; margins: -26 } }
            Plate { anchors.fill: parent; radius: Look.round; color: Look.white }
            Label {
                id: notice; anchors.centerIn: parent
                font: Look.label; color: Look.ink; term: "Matches/LiveTactics/Changed"
            }
        }
    }
    MatchBar { id: bar; width: content.width; hasRoomBelow: false }
    FlyingMan { id: flyingMan; anchors.fill: parent }
}
