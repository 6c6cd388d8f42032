import Zyk.Club
import Zyk.Ui

ClubRecords_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubRecords_Slide {}
    }
}
