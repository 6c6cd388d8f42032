import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Ui

YouthCoachBehaviour {
    id: coach

    readonly property real restX: Look.isWide ? 600 : 466

    words: speech.words
    active: false
    anchors.fill: parent

    SceneItem {
        id: welcomeHolder

        anchors.fill: parent

        UnknownPlayers { anchors { fill: parent; leftMargin: coach.restX } size: 0.84 }
        MainButton {
            id: buttonWelcomePull

            x: coach.restX + (parent.width - coach.restX - width) / 2
            y: parent.height - height - 16
            width: 400
            height: 92
            kind: "go"
            pulses: true
            term: "Players/Youth/First search"
        }
    }
    SceneItem {
        id: postPullTimer

        x: coach.restX
        y: 250
        width: parent.width - x - Look.edge
        height: 340

        Picture { x: (parent.width - width) / 2; width: 92; height: 92; sprite: "icons/clock" }
        Label {
            y: 100; width: parent.width; height: 40
            align: Label.Align.Center; font: Look.heading; isOutlined: true; term: "Players/Youth/Next search"
        }
        Countdown {
            id: youthPullTimer; y: 140; width: parent.width; height: 160
            align: Label.Align.Center; font: Look.face(true, 120); isOutlined: true
        }
    }
    Glow { x: -120; y: 100; width: 680; height: 620; strength: 0.5 }
    Item {  // she is cut by the plate with her name
        width: parent.width
        height: parent.height - 90
        clip: true

        Picture {
            id: figure; x: (coach.restX - width) / 2 - 14; y: 100; width: height; height: parent.height * 1.06
            sprite: "staff/7"
        }
    }
    Slant {
        y: parent.height - 100; width: Math.max(coach.restX - 20, figure.x + 0.9 * figure.width); height: 84
        isLeftStraight: true
    }
    Label {
        x: Look.edge + 4; y: parent.height - 100; width: coach.restX - 90 - x; height: 82
        font: Look.title; color: Look.clubInk; term: "Staff/Titles/Youth Coach"
    }
    Speech { id: speech; x: coach.restX + 20; y: Look.topBar + 26; width: parent.width - x - Look.edge; pointAt: 60 }
}
