import Zyk.Club
import Zyk.Ui

ClubStats_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubStats_Slide {}
    }
}
