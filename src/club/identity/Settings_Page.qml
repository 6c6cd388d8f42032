import Zyk.Club
import Zyk.Ui

Settings_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubSettings_Slide {}
    }
}
