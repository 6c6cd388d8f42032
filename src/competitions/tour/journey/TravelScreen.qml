import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

TravelScreenBehaviour {
    id: sky

    // The way over the earth, an arc between two countries
    readonly property real startX: width / 2 - 430
    readonly property real endX: width / 2 + 430
    readonly property real ground: height - 150
    readonly property real peak: height - 640

    flagBehind: placeBehind.flag
    nameBehind: placeBehind.name
    flagAhead: placeAhead.flag
    nameAhead: placeAhead.name
    travellingLabel: travelling.words
    active: false
    takesTaps: true

    component Place: SceneItem {
        readonly property alias flag: flag
        readonly property alias name: name

        y: sky.ground - 20
        width: 220
        height: 130

        Picture { id: flag; x: 55; width: 110; height: 90 }
        Label {
            id: name; y: 88; width: parent.width; height: 38
            align: Label.Align.Center; font: Look.heading; isOutlined: true
        }
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Look.ink }
            GradientStop { position: 0.7; color: Look.panel }
            GradientStop { position: 1; color: Look.raised }
        }
    }
    Repeater {
        model: 70

        Rectangle {
            required property int index
            readonly property real share: (index * 7919 % 97) / 97

            x: (index * 373 % 1009) / 1009 * sky.width
            y: 80 + (index * 577 % 401) / 401 * 360
            width: 2 + share * 3
            height: width
            radius: width / 2
            opacity: 0.25 + 0.6 * share
        }
    }
    Picture {
        width: Math.max(1480, sky.width * 1.08); height: width * 620 / 1600; x: (sky.width - width) / 2
        y: sky.height - height * 0.72
        sprite: "tour/earth"
    }
    PathPicture {
        edge: Look.white
        edgeWidth: 9
        dashes: [0.2, 2.4]
        path: Path {
            startX: sky.startX
            startY: sky.ground

            PathQuad { x: sky.endX; y: sky.ground; controlX: sky.width / 2; controlY: sky.peak }
        }
    }
    Place { id: placeBehind; x: sky.startX - 110 }
    Glow {
        visible: placeAhead.visible; anchors.centerIn: placeAhead; width: 340; height: 280
        colour: Look.reward; strength: 0.8
    }
    Blip {  // the club is on its way there
        active: placeAhead.visible && !arrivedAtDestinationBtn.visible
        x: sky.endX - 60
        y: placeAhead.y - 15
        width: 120
        height: 120

        Plate { anchors.fill: parent; radius: 60; color: "transparent"; edge: Look.reward; edgeWidth: 5 }
    }
    Place { id: placeAhead; x: sky.endX - 110 }
    Item {
        readonly property real t: sky.flown

        x: (1 - t) * (1 - t) * sky.startX + 2 * t * (1 - t) * sky.width / 2 + t * t * sky.endX - 260
        y: (1 - t) * (1 - t) * sky.ground + 2 * t * (1 - t) * sky.peak + t * t * sky.ground - 96
        width: 520
        height: 220
        scale: 0.62 + 0.5 * t * (1 - t) * 2
        rotation: 26 * (t - 0.55)

        FloatWobble {
            width: 520
            height: 220
            amplitude: 5
            frequency: 0.6
            stop: arrivedAtDestinationBtn.visible

            Picture { anchors.fill: parent; sprite: "tour/plane" }
            Repeater {
                model: 5

                Picture {
                    required property int index; x: 118.5 + index * 54; y: 76.5; width: 43; height: 43
                    sprite: "tour/face" + index
                }
            }
        }
    }
    SceneItem {
        x: (sky.width - width) / 2
        y: Look.topBar + 20
        width: 520
        height: 150

        Plate { anchors.fill: parent; radius: Look.round; color: Look.rim }
        Plate { anchors { fill: parent; topMargin: 2 } radius: Look.round; color: Look.ink }
        Chip { id: travelling; x: (parent.width - width) / 2; y: -12; colour: Look.white }
        Label { id: destination; x: 20; y: 22; width: 480; height: 76; align: Label.Align.Center; font: Look.number }
        Countdown {
            id: travelCountdown; x: 20; y: 98; width: 480; height: 36
            align: Label.Align.Center; font: Look.heading; color: Look.reward
        }
    }
    MainButton {
        id: arrivedAtDestinationBtn; x: (sky.width - width) / 2; y: sky.height - 118; width: 320; height: 84
        kind: "go"; icon: "icons/ball"; term: "Misc/Start"; pulses: true
    }
}
