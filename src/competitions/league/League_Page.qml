import QtQuick
import Zyk.Competitions
import Zyk.Ui

League_PageBehaviour {
    row: slides
    tabs: tabs

    UI_Page {
        id: slides

        LeagueTable_Slide {}
        LeagueFixtures_Slide {}
    }
    LeagueRoom {
        tabs: Tabs {
            id: tabs

            width: parent.width

            TabButton { term: "Tournaments/Table" }
            TabButton { term: "Tournaments/Fixtures" }
        }
    }
}
