import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MatchInfo_SlideBehaviour {
    id: slide

    textH_Manager: manager.home
    textA_Manager: manager.away
    textH_Reputation: reputation.home
    textA_Reputation: reputation.away
    textH_Style: style.home
    textA_Style: style.away
    textH_Mentality: mentality.home
    textA_Mentality: mentality.away
    textH_FocusSide: focusSide.home
    textA_FocusSide: focusSide.away
    textH_TeamStrength: strength.home
    textA_TeamStrength: strength.away

    component Plan: Comparison {
        width: parent.width
        height: (room.height - 170) / 6
        between: 200

        Plate { z: -1; anchors { fill: parent; bottomMargin: 6 } radius: 12; color: Qt.alpha(Look.raised, 0.6) }
    }

    MatchFactsRoom {
        id: room

        slide: slide

        Panel {
            anchors.fill: parent

            RoundFrame {
                x: parent.width * 0.2 - width / 2; y: -4; width: 112
                ProfilePicture { id: homeManager; anchors.fill: parent; isRound: true }
            }
            RoundFrame {
                x: parent.width * 0.8 - width / 2; y: -4; width: 112
                ProfilePicture { id: awayManager; anchors.fill: parent; isRound: true }
            }
            Picture { x: (parent.width - width) / 2; y: -8; width: 60; height: 60; sprite: "icons/stadium" }
            Label {
                id: header; x: parent.width * 0.3; y: 50; width: parent.width * 0.4; height: 32
                align: Label.Align.Center; font: Look.label
            }
            Label {
                id: matchId; x: header.x; y: 80; width: header.width; height: 28
                align: Label.Align.Center; font: Look.note; color: Look.quiet
            }
            Column {
                y: 122
                width: parent.width

                Plan { id: manager; term: "Matches/Info/Manager" }
                Plan {
                    id: reputation

                    term: "Clubs/Reputation"

                    component Badge: Picture {
                        required property Label beside

                        x: beside.x + (beside.width - beside.implicitWidth) / 2 - width - 8
                        y: 2
                        width: parent.height - 10
                        height: width
                    }

                    Badge { id: reputationIconHome; beside: reputation.home }
                    Badge { id: reputationIconAway; beside: reputation.away }
                }
                Plan { id: style; term: "Matches/Prematch/Style" }
                Plan { id: mentality; term: "Matches/Prematch/Mentality" }
                Plan { id: focusSide; term: "Matches/Info/Focus side" }
                Plan { id: strength; term: "Page Headers/League-Ranks" }
            }
        }
    }
}
