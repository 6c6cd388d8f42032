import Zyk.Fans
import Zyk.Ui

FanSection_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanSection_Slide {}
    }
}
