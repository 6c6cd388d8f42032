import Zyk.Fans
import Zyk.Ui

FanClubManagerRank_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanClubManagerRank_Slide {}
    }
}
