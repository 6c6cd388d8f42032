import Zyk.FirstSteps
import Zyk.Ui

TeamSelect_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TeamSelect_Slide {}
    }
}
