import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueSideBehaviour {
    id: beside

    readonly property real foot: height - (changeLeagueBtn.visible ? 74 : 0)

    leagueLevelBadge: shield.picture
    leagueLevel: shield.level

    Glow { x: -60; y: 40; width: parent.width + 100; height: parent.height; colour: beside.colour; strength: 0.7 }
    StandingRoom {
        x: -Look.edge
        y: Look.isWide ? 70 : 96
        width: parent.width + Look.edge + Look.gap
        height: beside.foot - 118 - y
        shown: 1
        span: Look.isWide ? 1.2 : 0.5
        middle: Look.edge + beside.width / 2

        TeamFigures { id: team; hasMates: Look.isWide; anchors.fill: parent }
    }
    Row {  // the whole league, with the club's own place in it
        spacing: 3

        Repeater {
            model: beside.ladder

            Plate {
                required property color modelData
                required property int index
                readonly property bool isHere: index + 1 === place.number

                width: (beside.width - 3 * (beside.ladder.length - 1)) / beside.ladder.length
                height: isHere ? 44 : 24
                radius: 5
                color: isHere ? Look.own : modelData
                edge: Look.ink
                edgeWidth: 2
            }
        }
    }
    LeaguePlaceBehaviour {
        id: place

        y: 44
        width: parent.width
        height: 100

        Label { id: number; height: parent.height; font: Look.face(true, 96); isOutlined: true; text: place.number }
        Picture {
            visible: beside.hasZones; x: number.width + 10; y: 14; width: 84; height: 84
            sprite: place.mark; tint: place.isSign ? Look.quiet : Look.white
        }
    }
    Slant {
        x: -Look.edge; y: beside.foot - 120; width: parent.width + Look.edge; height: 62
        isLeftStraight: true; colour: beside.colour
    }
    Label {
        id: labelHeader; y: beside.foot - 118; width: parent.width - 24; height: 56
        font: Look.title; color: Look.inkOn(beside.colour)
    }
    Plate { x: -Look.edge; y: beside.foot - 58; width: parent.width + Look.edge - 16; height: 58; color: Look.ink }
    Label { id: labelSubHeader; x: 66; y: beside.foot - 58; width: parent.width - x - 24; height: 58; font: Look.label }
    LeagueShield { id: shield; y: beside.foot - 64; width: 54 }
    MainButton {
        id: changeLeagueBtn; active: false; y: parent.height - height; width: parent.width - 12; height: 64
        term: "Tournaments/Select league"
    }
}
