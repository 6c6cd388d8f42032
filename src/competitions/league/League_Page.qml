import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

OrvanePage {
    UI_Page {
        id: row

        LeagueTable_Slide { objectName: "firstSlide" }
        SlideContainer { objectName: "secondSlide"; slidePrefab: "LeagueFixtures_Slide" }
        SlideContainer { objectName: "thirdSlide"; slidePrefab: "LeagueRanks_Slide" }
        SlideContainer { objectName: "fourthslide"; slidePrefab: "LeagueStats_Slide" }
        SlideContainer { slidePrefab: "LeagueTransfers_Slide" }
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
