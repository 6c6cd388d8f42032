import Zyk.Club
import Zyk.Ui

Settings_PageBehaviour {
    row: row
    tabs: tabs

    UI_Page {
        id: row

        ClubSettings_Slide {}
        GameSettings_Slide {}
    }
    PageRoom {
        Tabs {
            id: tabs

            width: 620

            TabButton { term: "Users/Club and manager" }
            TabButton { term: "Users/Account" }
        }
    }
}
