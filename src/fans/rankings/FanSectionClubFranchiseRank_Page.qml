import Zyk.Fans
import Zyk.Ui

FanSectionClubFranchiseRank_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanSectionClubFranchiseRank_Slide {}
    }
}
