import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

MatchOutcomeBehaviour {
    id: outcome

    property bool isBesideThePitch: true

    Rectangle {  // the players on the pitch don't stand in his picture
        visible: outcome.isBesideThePitch && playerModel.visible
        x: -18
        y: -14
        width: parent.width + 18 + Look.edge
        height: parent.height + 30
        color: Look.ink
    }
    Glow {
        visible: plate.visible; x: (parent.width - width) / 2; y: -20; width: 620; height: 620
        colour: outcome.colour; strength: 0.9
    }
    PlayerModel {
        id: playerModel; x: (parent.width - width) / 2; y: 20; width: height; height: plate.y + 60
        viewMode: PhotoShootRequester.FULL; facing: -12
    }
    SceneItem {
        id: plate

        y: fulltimeButton.y - height - 14
        width: outcome.width
        height: 84

        Slant { anchors.fill: parent; lean: 16; colour: outcome.colour }
        Label {
            x: 26; y: 8; width: parent.width - 130; height: 28
            font: Look.note; color: Look.inkOn(outcome.colour); term: "Matches/Man of the match"
        }
        Label {
            id: playerName; x: 22; y: 36; width: parent.width - 126; height: 38
            font: Look.heading; color: Look.inkOn(outcome.colour)
        }
        Plate {
            x: parent.width - width - 24
            y: 13
            width: 76
            height: 58
            radius: 12
            color: Look.white

            Label { id: rating; anchors.centerIn: parent; font: Look.title; color: Look.ink }
        }
        Picture { x: parent.width - 42; y: -24; width: 50; height: 50; sprite: "icons/matchMom" }
    }
    MainButton {
        id: fulltimeButton

        y: outcome.height - height
        width: outcome.width
        height: 80
        kind: "go"
        pulses: true
        icon: outcome.leadsHome ? "icons/home" : "icons/tournaments"
        term: outcome.leadsHome ? "Misc/Buttons/Continue" : "Matches/NextMatch/GoToTournament"
    }
    SceneItem {
        id: tutorialArrow

        x: -90
        y: fulltimeButton.y + 8
        width: 64
        height: 64
        active: false
        opacity: outcome.isBesideThePitch ? 1 : 0

        Picture {
            width: 64
            height: 64
            sprite: "icons/singleArrow"
            tint: Look.own

            SequentialAnimation on x {
                running: tutorialArrow.visible
                loops: Look.calls

                NumberAnimation { to: 24; duration: Look.count; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: Look.count; easing.type: Easing.InOutSine }
            }
        }
    }
}
