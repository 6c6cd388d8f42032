import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

NextTieBehaviour {
    Panel {
        anchors.fill: parent
        inset: 14

        Slant { y: 2; width: 16; height: 26 }
        Label { id: round; x: 26; y: -2; width: parent.width - x; height: 34; font: Look.heading }
        Picture { y: 36; width: 46; height: 46; sprite: "icons/clock" }
        Countdown { id: kickOff; x: 58; y: 34; width: parent.width - x; height: 50; font: Look.title }
        MainButton {
            id: buttonMatch; y: 94; width: parent.width; height: parent.height - y
            kind: "go"; pulses: true; icon: "icons/ball"; term: "Matches/NextMatch/GoToMatch"
        }
    }
}
