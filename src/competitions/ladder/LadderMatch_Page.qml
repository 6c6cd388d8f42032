import Zyk.Competitions
import Zyk.Ui

LadderMatch_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LadderMatch_Slide {}
    }
}
