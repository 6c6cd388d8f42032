import Zyk.Club
import Zyk.Ui

KitSelection_PageBehaviour {
    row: row

    UI_Page {
        id: row

        KitSelection_Slide {}
    }
}
