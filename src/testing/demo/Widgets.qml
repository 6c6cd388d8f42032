import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

// One of each widget, to copy from: zyk_picture --template Widgets
SceneItem {
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Look.night }
    Panel {
        x: 24; y: 16; width: 404; height: 404
        title: "MainButton"
        isOwn: true

        Grid {
            columns: 2
            spacing: 14

            MainButton { width: 177; kind: "go"; text: "go"; pulses: true }
            MainButton { width: 177; kind: "reward"; text: "reward" }
            MainButton { width: 177; text: "plain" }
            MainButton { width: 177; kind: "danger"; text: "danger" }
            MainButton { width: 177; kind: "quiet"; text: "quiet" }
            MainButton { width: 177; kind: "go"; text: "interactable: false"; isInteractable: false }
            PriceButton { id: price; width: 177; Component.onCompleted: labelTextCurrency.text = "<sprite=12> 25" }
            Row {
                spacing: 10

                IconButton { sign: "icons/close" }
                IconButton { sign: "icons/back"; kind: "plain" }
                MainButton { implicitWidth: 56; isBusy: true }
            }
        }
        Label { y: 306; font: Look.note; color: Look.quiet; text: "One green button a screen" }
    }
    Panel {
        x: 440; y: 16; width: 476; height: 404
        title: "Tabs, TableHead, ListRow"

        Tabs {
            width: parent.width
            TabButton { text: "League" }
            TabButton { text: "Cup" }
            TabButton { text: "Fan League"; news: 2 }
        }
        TableHead { x: 20; y: 62; width: parent.width - 36; columns: StandingsColumns {} }
        Column {
            y: 96
            width: parent.width

            Repeater {
                model: [
                    ["1", "Pelcombe", "31"], ["2", "Thornfield", "29"], ["3", "Corbridge", "26"],
                    ["4", "Selmouth", "22"]
                ]

                ListRow {
                    id: row

                    required property var modelData
                    required property int index

                    width: parent.width
                    height: 59
                    isOwn: index === 1
                    isEven: index % 2

                    TableCells {
                        anchors.fill: parent
                        columns: StandingsColumns {}

                        Label { align: Label.Align.Center; font: Look.label; text: row.modelData[0] }
                        Label { font: Look.label; color: row.isOwn ? Look.own : Look.white; text: row.modelData[1] }
                        Label { align: Label.Align.Center; font: Look.heading; text: row.modelData[2] }
                    }
                }
            }
        }
    }
    Panel {
        x: 928; y: 16; width: 328; height: 404
        title: "Progress, Chip, Badge"

        Column {
            width: parent.width
            spacing: 14

            Progress { width: parent.width; share: 0.66; text: "2 / 3" }
            Progress { width: parent.width; share: 0.4; text: "340 / 850"; colour: Look.plain }
            Progress { width: parent.width; share: 1; text: "Complete" }
            Row {
                spacing: 8

                Chip { text: "LEAGUE"; colour: Look.white }
                Chip { text: "3-0"; colour: Look.go }
                Chip { text: "1-1"; colour: Look.night }
                Chip { text: "0-2"; colour: Look.danger }
            }
            Row {
                spacing: 10

                Chip { text: "350K"; icon: "text/04"; colour: Look.night }
                Badge {}
                Badge { count: 7 }
                Badge { count: 120 }
            }
            Row {
                spacing: 12

                RoundFrame {
                    width: 84; frame: Look.club
                    Picture { anchors.fill: parent; isRound: true; sprite: "managers/1" }
                }
                RoundFrame { width: 84; isIcon: true; Picture { anchors.fill: parent; sprite: "icons/achievements" } }
            }
        }
    }
    Headline { x: 24; y: 426; text: "Headline, Tile, Speech, WriteField" }
    Tile { x: 24; y: 468; width: 220; height: 96; icon: "icons/transfer"; term: "Players/Transfer/Transfer" }
    Tile { x: 256; y: 468; width: 110; height: 96; icon: "icons/inbox"; term: "Users/Inbox/Inbox" }
    Tile {
        x: 378; y: 468; width: 130; height: 96
        icon: "icons/home"; term: "Game/Overview"; buttonColor: ButtonColor.White
    }
    Speech { x: 560; y: 436; width: 330; words.text: "What somebody says. It points at the speaker." }
    WriteField { x: 928; y: 430; width: 328; title: "Club name"; hint: "up to 14 letters" }
    Row {
        x: 24
        y: 582
        spacing: 8

        Repeater {
            model: [
                "ink", "night", "panel", "raised", "rim", "white", "quiet", "go", "reward", "plain", "danger", "own",
                "club"
            ]

            Plate {
                required property string modelData

                width: 88
                height: 50
                radius: 10
                color: Look[modelData]
                edge: Look.rim
                edgeWidth: 2

                Label {
                    anchors { fill: parent; margins: 4 }
                    align: Label.Align.Center; font: Look.note; color: Look.inkOn(parent.color); text: parent.modelData
                }
            }
        }
    }
    Row {
        x: 24
        y: 642
        spacing: 22

        Label { height: 62; font: Look.number; text: "number" }
        Label { height: 62; font: Look.title; text: "title" }
        Label { height: 62; font: Look.heading; text: "heading" }
        Label { height: 62; font: Look.label; text: "label" }
        Label { height: 62; font: Look.body; text: "body for sentences" }
        Label { height: 62; font: Look.note; color: Look.quiet; text: "note for second lines" }
        Label { height: 62; font: Look.tag; text: "tag" }
    }
}
