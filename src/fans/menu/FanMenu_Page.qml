import Zyk.Fans
import Zyk.Ui

FanMenu_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanMenu_Slide {}
    }
}
