import Zyk.Club
import Zyk.Settings
import Zyk.Ui

OrvanePage {
    UI_Page {
        id: row

        ClubSettings_Slide { objectName: "PlayerSettings" }
        GameSettings_Slide { objectName: "GameSettings" }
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
