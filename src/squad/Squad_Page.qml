import Zyk.Squad
import Zyk.Ui

Squad_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Squad_Slide {}
    }
}
