import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

OpeningClubBehaviour {
    id: club

    property bool isRight: false

    levelObj: shield.picture
    level: shield.level
    width: 440
    height: 148

    Slant { width: club.width; height: 92; colour: club.colour }
    LeagueShield { id: shield; x: club.isRight ? 34 : club.width - 102; y: 7; width: 68 }
    Label {
        id: teamNameLabel

        x: club.isRight ? 110 : 38
        y: 8
        width: club.width - 148
        height: 44
        align: club.isRight ? Label.Align.Right : Label.Align.Left
        font: Look.title
        color: Look.inkOn(club.colour)
    }
    Label {
        id: managerLabel; x: teamNameLabel.x; y: 52; width: teamNameLabel.width; height: 30
        align: teamNameLabel.align; font: Look.body; color: teamNameLabel.color
    }
    Plate { x: reputation.x - 8; y: 98; width: reputation.width + 20; height: 44; radius: 12; color: Look.ink }
    Row {
        id: reputation

        x: club.isRight ? club.width - width - 34 : 20
        y: 98
        height: 44
        spacing: 8
        layoutDirection: club.isRight ? Qt.RightToLeft : Qt.LeftToRight

        Picture { id: teamReputationImage; width: 44; height: 44 }
        Label { id: teamReputationText; height: 44; font: Look.label }
    }
}
