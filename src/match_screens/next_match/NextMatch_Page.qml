import Zyk.MatchScreens
import Zyk.Ui

NextMatch_PageBehaviour {
    row: row

    UI_Page {
        id: row

        NextMatch_Slide {}
    }
}
