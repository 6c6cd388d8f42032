import Zyk.FirstSteps
import Zyk.Ui

ClubCreate_PageBehaviour {
    row: row

    UI_Page {
        id: row

        CreateClub_Slide {}
    }
}
