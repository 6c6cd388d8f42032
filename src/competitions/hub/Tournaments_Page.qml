import Zyk.Competitions
import Zyk.Ui

Tournaments_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Tournaments_Slide {}
    }
}
