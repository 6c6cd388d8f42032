import Zyk.Fans
import Zyk.Ui

FanMenuCommunity_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanMenuCommunity_Slide {}
    }
}
