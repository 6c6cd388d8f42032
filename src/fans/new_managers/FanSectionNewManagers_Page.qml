import Zyk.Fans
import Zyk.Ui

FanSectionNewManagers_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanSectionNewManagers_Slide {}
    }
}
