import Zyk.Competitions
import Zyk.Ui

LadderRanks_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LadderRanks_Slide {}
    }
}
