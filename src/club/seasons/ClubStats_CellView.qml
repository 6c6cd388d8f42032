import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubStats_CellViewBehaviour {
    id: cell

    height: 65
    seasonText: season
    matchesText: played
    winText: won
    drawText: drawn
    lostText: lost
    goalsForAndAgainstText: goals
    goalsDifferenceText: difference
    pointsText: points
    placement: place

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

            Figure { id: season; font: Look.heading; color: Look.white }
            SceneItem {
                LeagueBadge { id: league; y: 12 }
            }
            Figure { id: played; color: Look.white }
            Figure { id: won }
            Figure { id: drawn }
            Figure { id: lost }
            Figure { id: goals }
            Figure { id: difference; color: Look.white }
            Figure { id: points; font: Look.heading; color: Look.white }
            HonourView { id: place; trophy: "trophies/league" }
            HonourView { id: cup; trophy: "trophies/cup" }
            HonourView { id: championsLeague; trophy: "trophies/champions" }
        }
    }
}
