import Zyk.Club
import Zyk.Ui

ClubManagerRanking_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubManagerRanking_Slide {}
    }
}
