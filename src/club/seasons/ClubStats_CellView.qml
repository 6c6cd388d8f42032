import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubStats_CellViewBehaviour {
    id: cell

    height: 65

    component Figure: Label {
        align: Label.Align.Center
        font: Look.label
        color: Look.quiet
    }

    ListRow {
        anchors.fill: parent
        isOwn: cell.isCurrentSeason

        TableCells {
            anchors.fill: parent
            columns: SeasonColumns {}

            Figure { id: seasonText; font: Look.heading; color: Look.white }
            SceneItem {
                LeagueBadge { id: league; y: 12 }
            }
            Figure { id: matchesText; color: Look.white }
            Figure { id: winText }
            Figure { id: drawText }
            Figure { id: lostText }
            Figure { id: goalsForAndAgainstText }
            Figure { id: goalsDifferenceText; color: Look.white }
            Figure { id: pointsText; font: Look.heading; color: Look.white }
            HonourView { id: placement; trophy: "trophies/league" }
            HonourView { id: cup; trophy: "trophies/cup" }
            HonourView { id: championsLeague; trophy: "trophies/champions" }
        }
    }
}
