import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

MinigameHandshakeBehaviour {
    id: game

    readonly property real tableTop: height * 0.66
    readonly property real handWidth: Math.min(680, width * 0.46)
    readonly property bool isPlaying: stage === MinigameHandshakeBehaviour.Play
    readonly property bool isMenu: stage === MinigameHandshakeBehaviour.Menu
    readonly property bool isDone: stage === MinigameHandshakeBehaviour.Done
    readonly property bool isLesson: stage === MinigameHandshakeBehaviour.Lesson

    tutorialTextBox: speech.words

    SceneItem {
        id: table

        width: game.width
        height: game.height

        // The box above the pitch
        Picture {
            x: -60; width: parent.width + 120; height: game.tableTop + 90
            sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover
        }
        Rectangle { width: parent.width; height: game.tableTop; color: Look.ink; opacity: 0.28 }
        Glow {
            x: game.width * 0.5 - 420; y: game.tableTop - 420; width: 840; height: 620
            colour: game.isDistracted ? Look.danger : Look.go; strength: game.isPlaying ? 0.5 : 0
        }
        Row {
            Repeater {
                model: 4

                Item {
                    width: game.width / 4
                    height: game.tableTop

                    Rectangle {
                        anchors.horizontalCenter: parent.horizontalCenter; width: 18; height: parent.height
                        color: Look.ink
                    }
                    Rectangle { x: parent.width / 2 - 6; width: 3; height: parent.height; color: Look.raised }
                }
            }
        }
        Rectangle { y: game.tableTop - 12; width: parent.width; height: 14; color: Look.ink }
        Rectangle {
            y: game.tableTop
            width: parent.width
            height: parent.height - y
            gradient: Gradient {
                GradientStop { position: 0; color: Look.wood }
                GradientStop { position: 0.14; color: Qt.darker(Look.wood, 1.4) }
                GradientStop { position: 1; color: Qt.darker(Look.wood, 3) }
            }

            Rectangle { width: parent.width; height: 5; color: Qt.lighter(Look.wood, 1.4) }
        }
        SceneItem {  // the contract waits between them
            visible: !game.isDone && !worth.visible
            x: (game.width - width) / 2
            y: game.tableTop + 66
            width: 330
            height: 240
            turn: Qt.vector3d(0, 0, 4)

            Plate { anchors.fill: parent; radius: 6; color: Look.letter }
            Label {
                y: 58; width: parent.width; height: 54
                align: Label.Align.Center; font: Look.title; color: Look.ink; text: Figures.perCent(game.deal)
            }
            Label {
                width: parent.width; height: 50
                align: Label.Align.Center; font: Look.label; color: Look.ink; term: "Clubs/Finances/Sponsor agreement"
            }
        }

        // What may catch the sponsor's eye
        SceneItem {
            id: distractions

            visible: !game.isDone
            width: parent.width
            height: parent.height

            Thing {
                x: game.width * 0.065; y: game.tableTop + 76; sprite: "sponsors/coffee"; isLoud: game.distractedBy[0]
            }
            Thing {
                x: game.width * 0.665; y: game.tableTop + 70
                sprite: "sponsors/paperPlane"; isLoud: game.distractedBy[1]
            }
            Thing { x: game.width * 0.2; y: game.tableTop + 46; sprite: "sponsors/phone"; isLoud: game.distractedBy[2] }
        }

        HandshakeWorth {
            id: worth

            visible: game.isLesson && game.lessonPicture === HandshakePicture.Worth
            x: (game.width - width) / 2
            y: game.tableTop - 120
            width: 400
            height: 220
            isMirrored: game.isMirrored
        }
        Picture {  // how far the first drag has to come
            readonly property real place: game.width / 2 + 23 - 200 - width * 0.04

            visible: game.isLesson && game.lessonPicture === HandshakePicture.Drag
            x: game.isMirrored ? game.width - place - width : place
            y: playerHand.y
            width: playerHand.width
            height: playerHand.height
            sprite: "sponsors/ownHand"
            tint: Look.ink
            opacity: 0.55
        }

        // The hands: at 400 apart the fingers touch.
        Picture {
            id: hisHand

            readonly property real place: game.width / 2 + game.his + (game.isMenu ? 160 : 200) - width * 0.96

            visible: !game.isDone
            x: game.isMirrored ? game.width - place - width : place
            y: game.tableTop - 210
            width: game.handWidth * 1120 / 620
            height: width * 300 / 1120
            sprite: game.isDistracted ? "sponsors/hisHandAway" : "sponsors/hisHand"
        }
        OnDragEventComponent {
            id: playerHand

            readonly property real place: game.width / 2 + game.own - (game.isMenu ? 160 : 200) - width * 0.04

            visible: !game.isDone
            x: game.isMirrored ? game.width - place - width : place
            y: game.tableTop - 196
            width: hisHand.width
            height: hisHand.height

            Picture { anchors.fill: parent; sprite: "sponsors/ownHand" }
            Picture { anchors.fill: parent; sprite: "sponsors/ownSleeve"; tint: Look.club }
            Picture {
                property real place

                visible: (game.isPlaying || game.isLesson) && !game.wasDragged
                x: game.isMirrored ? parent.width - place - width : place
                y: parent.height * 0.5
                width: 100
                height: 100
                sprite: "icons/handPointer"

                SequentialAnimation on place {
                    loops: Animation.Infinite

                    NumberAnimation { from: 240; to: 110; duration: Look.pulse }
                    PauseAnimation { duration: Look.calm }
                }
            }
        }

        Picture {  // the hands touch, and the deal is struck
            id: lightning

            readonly property real place: game.width / 2 + (game.his + game.own) / 2 - width / 2

            visible: game.isLesson && game.lessonPicture === HandshakePicture.Touch && game.own - game.his < 410
            x: game.isMirrored ? game.width - place - width : place
            y: game.tableTop - 156
            width: 150
            height: 150
            sprite: "sponsors/lightning"

            SequentialAnimation on rotation {
                running: lightning.visible
                loops: 20

                NumberAnimation { from: 0; to: 30; duration: 75 }
                NumberAnimation { from: 30; to: 0; duration: 75 }
            }
        }
        Picture {  // touched too early: back with the hand
            readonly property real place: playerHand.place + 360

            visible: game.isWarning
            x: game.isMirrored ? game.width - place - width : place
            y: playerHand.y + 76
            width: 140
            height: 140
            rotation: game.isMirrored ? 180 : 0
            sprite: "icons/doubleArrow"
        }

        // The deal: what the sponsor gives above what he offered
        SceneItem {
            visible: !game.isDone && !game.isMenu
            x: (game.width - width) / 2
            width: 470
            height: 190

            Plate { y: -20; width: parent.width; height: parent.height + 20; radius: 20; color: Look.rim }
            Plate { y: -20; width: parent.width; height: parent.height + 18; radius: 20; color: Look.ink }
            Label {
                width: parent.width; height: 116
                align: Label.Align.Center; font: Look.face(true, 104); color: game.isDistracted ? Look.white : Look.go
                text: Figures.perCent(game.deal)
            }
            Plate { x: 32; y: 116; width: parent.width - 64; height: 32; radius: 13; color: Look.raised }
            Progress { x: 34; y: 118; width: parent.width - 68; height: 28; share: (game.deal - 100) / 20 }
            Label { x: 34; y: 148; height: 30; font: Look.tag; color: Look.quiet; text: "100" }
            Label {
                y: 148; width: parent.width; height: 30
                align: Label.Align.Center; font: Look.tag; color: Look.quiet; text: "110"
            }
            Label {
                x: parent.width - 34 - width; y: 148; width: implicitWidth; height: 30
                font: Look.tag; color: Look.reward; text: "120"
            }
        }
        SceneItem {
            visible: game.isPlaying || game.isLesson
            x: Look.edge
            y: 20
            width: 210
            height: 64

            Plate { anchors.fill: parent; radius: Look.round; color: Look.ink }
            Picture { x: 10; y: 6; width: 52; height: 52; sprite: "icons/clock" }
            Label { x: 70; width: 44; height: 64; font: Look.title; text: Math.ceil(game.timeLeft) }
            Plate { x: 116; y: 24; width: 80; height: 16; radius: 8; color: Look.night }
            Plate {
                x: 116; y: 24; width: Math.max(8, 80 * game.timeLeft / 20); height: 16; radius: 8; color: Look.white
            }
        }
    }
    Rectangle {
        id: glare

        readonly property bool isWarning: game.isWarning

        anchors.fill: parent
        color: Look.white
        opacity: 0
        onIsWarningChanged: if (isWarning) flash.start()

        SequentialAnimation {
            id: flash

            NumberAnimation { target: glare; property: "opacity"; to: 0.8; duration: 200 }
            PauseAnimation { duration: 300 }
            NumberAnimation { target: glare; property: "opacity"; to: 0; duration: 300 }
        }
    }
    PriceButton { id: skipNegotiation; visible: game.isPlaying; x: game.width - width - Look.edge; y: 22; height: 64 }
    SceneItem {
        id: goStartGameObj

        visible: game.stage === MinigameHandshakeBehaviour.Intro
        x: (game.width - width) / 2
        y: 240
        width: 300
        height: 150

        Label {
            anchors.fill: parent
            align: Label.Align.Center; isOutlined: true; font: Look.face(true, 130); color: Look.reward
            term: "Clubs/Sponsor/Go"
        }
    }
    ButtonClickBehaviour {  // during the lesson a tap anywhere goes on
        id: tutorialHolder

        active: false
        width: game.width
        height: game.height

        Speech { id: speech; x: (parent.width - width) / 2; y: 210; width: 640; hasSpeaker: false }
    }
    MainButton {
        id: skipHowTo; visible: game.isLesson; x: game.width - width - Look.edge; y: 22; height: 64
        kind: "quiet"; term: "Misc/Skip"
    }

    MainButton {
        id: startNegotiationButton; visible: game.isMenu; x: (game.width - width) / 2; y: game.tableTop - 160
        width: 420; height: 96
        kind: "go"; pulses: true; icon: "icons/sponsors"; term: "Clubs/Sponsor/Start"
    }
    MainButton {
        id: howToPlayButton; visible: game.isMenu; x: game.width - width - Look.edge; y: game.height - 108; height: 72
        icon: "icons/help"; term: "Clubs/Sponsor/How to play"
    }

    SceneItem {
        id: finalDealTextBox

        visible: game.isDone
        width: game.width
        height: game.height

        Rectangle {
            anchors.centerIn: parent; width: parent.width * 2; height: parent.height * 2; color: Look.ink; opacity: 0.55
        }
        Picture {
            anchors.centerIn: parent; width: 1100; height: 1100; sprite: "effects/rays"
            RotationAnimation on rotation {
                running: game.isDone; loops: Animation.Infinite; from: 0; to: 360; duration: 12000
            }
        }
        Glow { anchors.centerIn: parent; width: 1300; height: 900; colour: Look.reward; strength: 0.6 }
        Item {
            x: (parent.width - width) / 2
            y: parent.height - height - 110
            width: 1860 * 1.1
            height: width * 300 / 1860

            Picture { anchors.fill: parent; sprite: "sponsors/handshakeSleeve"; tint: Look.club }
            Picture { anchors.fill: parent; sprite: "sponsors/handshake" }
        }
        Label {
            id: praiseLabel; y: 14; width: parent.width; height: 84
            align: Label.Align.Center; isOutlined: true; font: Look.face(true, 68)
        }
        Label {
            id: wonLabel; y: 86; width: parent.width; height: 170
            align: Label.Align.Center; isOutlined: true; font: Look.face(true, 150); color: Look.reward
        }
    }
    SceneItem { id: confettiHolder; width: game.width; height: game.height; blocksTaps: false }
    SceneItem {
        id: retryOnce

        active: false
        x: (game.width - width) / 2
        y: game.height - 96
        width: 560
        height: 80

        MainButton { id: retryOnceButton; width: 274; height: 80; kind: "go"; term: "Clubs/Sponsor/Try again" }
        MainButton { id: proceedOnceButton; x: 286; width: 274; height: 80; term: "Clubs/Sponsor/Go on" }
    }

    component Thing: ClickableRow {
        id: thing

        property alias sprite: picture.sprite
        property bool isLoud: false

        width: 132
        height: 132

        Glow { visible: thing.isLoud; anchors { fill: parent; margins: -70 } colour: Look.danger; strength: 0.95 }
        Picture {
            id: picture

            anchors.centerIn: parent
            width: thing.isLoud ? 122 : 92
            height: width

            SequentialAnimation on rotation {
                running: thing.isLoud
                alwaysRunToEnd: true
                loops: Animation.Infinite

                NumberAnimation { from: 0; to: 14; duration: 60 }
                NumberAnimation { from: 14; to: -14; duration: 120 }
                NumberAnimation { from: -14; to: 0; duration: 60 }
            }
        }
        Chip {
            visible: thing.isLoud; x: (parent.width - width) / 2; y: parent.height - 8; height: 40
            term: "Clubs/Sponsor/Tap"; colour: Look.white
        }
    }
}
