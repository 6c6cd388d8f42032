import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

ClubSelectionOverviewBehaviour {
    id: side

    property bool isPlayed: false
    readonly property real third: (width - 56) / 3

    cash: cash.words
    credits: credits.words
    league: league.words
    leagueIcon: league.picture

    component Fact: SceneItem {
        readonly property alias picture: sign
        property alias sprite: sign.sprite
        property alias words: words
        property alias term: name.term

        width: side.third
        height: 68

        Plate { anchors.fill: parent; radius: 12; color: Look.night }
        Picture { id: sign; x: 8; y: 9; width: 50; height: 50 }
        Label { id: words; x: 64; y: 4; width: parent.width - 70; height: 34; font: Look.heading }
        Label { id: name; x: 64; y: 36; width: parent.width - 70; height: 26; font: Look.note; color: Look.quiet }
    }
    component Place: SceneItem { width: 200; height: 220 }  // one size in every window, since his card stays where it is

    Panel { anchors.fill: parent }
    Rectangle {
        width: parent.width
        height: 100
        radius: Look.round
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(side.colour, 1.12) }
            GradientStop { position: 1; color: Qt.darker(side.colour, 1.25) }
        }

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 5; color: side.second }
    }
    Glow { x: -20; y: -20; width: 230; height: 230; colour: side.colour; strength: 0.8 }
    ShirtPicture { id: shirt; x: 8; y: -16; width: 172; height: 172 }
    Label {
        id: clubName; x: 190; y: 10; width: parent.width - x - 16; height: 46
        font: Look.title; color: Look.inkOn(side.colour)
    }
    Label { id: managerName; x: 190; y: 54; width: parent.width - x - 16; height: 30; color: Look.inkOn(side.colour) }
    Label { id: founded; x: 190; y: 108; height: 30; font: Look.note; color: Look.quiet }
    Chip { active: side.isPlayed; x: 190; y: 138; colour: Look.white; term: "Clubs/You play it now" }
    Row {
        x: 18
        y: 180
        spacing: 10

        Fact { id: league; term: "Tournaments/TourneyNames/League" }
        Fact { id: cash; sprite: "effects/cash"; term: "Game/Shop/cashtab" }
        Fact { id: credits; sprite: "effects/credits"; term: "Game/Shop/shoptab" }
    }
    Row {
        id: bestPlayers

        x: (side.width - width) / 2
        y: 180 + 68 + (side.height - 248 - 96 - 220) / 2
        spacing: side.third + 10 - 200

        Place {}
        Place {}
        Place {}
    }
    MainButton {
        id: selectButton; x: 18; y: parent.height - height - 14; width: parent.width - 36; height: 72; useConfirm: true
    }
}
