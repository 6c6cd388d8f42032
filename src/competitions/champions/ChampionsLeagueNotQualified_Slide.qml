import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

ChampionsLeagueNotQualified_SlideBehaviour {
    PageRoom {
        id: room

        Glow { x: room.width / 2 - 460; y: -60; width: 920; height: 560; colour: Look.reward; strength: 0.8 }
        Picture { x: (room.width - width) / 2; width: 300; height: 300; sprite: "trophies/champions" }
        Panel {
            x: (room.width - width) / 2
            y: 290
            width: 760
            height: 300

            Label {
                width: parent.width; height: 48
                align: Label.Align.Center; font: Look.title; term: "Matches/NextMatch/NotQualified_CL"
            }
            Label {
                y: 62; width: parent.width; height: 96
                align: Label.Align.Center; wraps: true; color: Look.quiet
                term: "Tournaments/Champions League for the best"
            }
            MainButton {
                id: backButton; x: (parent.width - width) / 2; y: parent.height - height; width: 320; height: 76
                term: "Misc/Buttons/Back"
            }
        }
    }
}
