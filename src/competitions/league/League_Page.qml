import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

League_PageBehaviour {
    row: slides
    tabs: tabs

    UI_Page {
        id: slides

        LeagueTable_Slide {}
        LeagueFixtures_Slide {}
        LeagueRanks_Slide {}
        LeagueStats_Slide {}
        LeagueTransfers_Slide {}
    }
    LeagueRoom {
        tabs: Tabs {
            id: tabs

            // The best players and the transfers need the whole width.
            property real reach: current > 2 ? parent.x : 0

            x: -reach
            width: parent.width + reach

            Behavior on reach { NumberAnimation { duration: Look.quick } }

            TabButton { term: "Tournaments/Table" }
            TabButton { term: "Tournaments/Fixtures" }
            TabButton { term: "Page Headers/League-Ranks" }
            TabButton { term: "Clubs/Stats" }
            TabButton { term: "Clubs/Transfers" }
        }
    }
}
