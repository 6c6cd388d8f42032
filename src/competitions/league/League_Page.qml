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
    PageRoom {
        Tabs {
            id: tabs

            width: 520

            TabButton { term: "Tournaments/Table" }
            TabButton { term: "Tournaments/Fixtures" }
        }
    }
}
