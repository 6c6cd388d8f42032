import Zyk.Competitions
import Zyk.Ui

Cup_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Cup_Schedule_Slide {}
    }
}
