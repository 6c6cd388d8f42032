import Zyk.Club
import Zyk.Ui

ClubStaff_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubStaff_Slide {}
    }
}
