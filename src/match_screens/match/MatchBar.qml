import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MatchBarBehaviour {
    id: bar

    property bool hasRoomBelow: true  // for the name of the competition
    readonly property real half: (width - 330) / 2 - Look.edge - 68

    height: 92
    homeShirt: home.shirt
    awayShirt: away.shirt
    textHomeTeam: home.club
    textAwayTeam: away.club
    textHomeTeamManager: home.manager
    textAwayTeamManager: away.manager
    homeLeagueBG: homeLeague.picture
    awayLeagueBG: awayLeague.picture
    homeLeagueLabel: homeLeague.level
    awayLeagueLabel: awayLeague.level
    matchTypeDescription: type.words

    component Online: SceneItem {
        width: 16
        height: 16
        active: false

        Rectangle { anchors.fill: parent; radius: 8; color: Look.go; border { width: 2; color: Look.ink } }
    }
    component Goals: Label {
        width: 100
        height: 84
        align: Label.Align.Center
        font: Look.face(true, 74)
    }
    component Sign: SceneItem {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 6
        width: 100
        height: 84
        active: false
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Look.ink }
            GradientStop { position: 1; color: Look.night }
        }
    }
    ClubPlate {
        id: home; visible: club.text !== ""; x: Look.edge + 68; y: 8; width: bar.half; height: 68
        beside: 60; colour: bar.homeColour
    }
    ClubPlate {
        id: away; visible: home.visible; x: bar.width - width - Look.edge; y: 8; width: bar.half + 68; height: 68
        beside: 60; isRight: true; outer: Look.edge; colour: bar.awayColour
    }
    LeagueShield { id: homeLeague; x: home.x + home.width - 76; y: 13; width: 48 }
    LeagueShield { id: awayLeague; x: away.x + 28; y: 13; width: 48 }
    Online { id: homeOnlineIndicator; x: home.x + 2; y: 56 }
    Online { id: awayOnlineIndicator; x: away.x + away.width - 18; y: 56 }
    IconButton { id: buttonBack; x: Look.edge; y: 14; sign: "icons/back" }

    Goals { id: textHomeScore; x: bar.width / 2 - 156 }
    Goals { id: textAwayScore; x: bar.width / 2 + 56 }
    MatchClock { id: clock; anchors.horizontalCenter: parent.horizontalCenter; y: 4 }
    Sign { id: image_Whistle; Picture { anchors.centerIn: parent; width: 66; height: 66; sprite: "icons/whistle" } }
    Sign {
        id: image_Penalties
        Picture { anchors.centerIn: parent; width: 66; height: 66; sprite: "icons/penaltyKick" }
    }
    Chip {
        id: type; visible: bar.hasRoomBelow && words.text !== "" && !shootOut.visible
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: 24 }
        colour: Look.ink
    }
    Item {
        visible: bar.hasRoomBelow
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: 12 }

        ShootOut { id: shootOut; x: -width / 2; active: false }
    }
}
