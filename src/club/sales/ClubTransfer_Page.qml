import Zyk.Club
import Zyk.Ui

ClubTransfer_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubTransfer_Slide {}
    }
}
