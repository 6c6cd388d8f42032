import Zyk.Club
import Zyk.Ui

ClubAchievements_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubAchievements_Slide {}
    }
}
