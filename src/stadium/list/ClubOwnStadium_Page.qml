import Zyk.Stadium
import Zyk.Ui

ClubOwnStadium_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubOwnStadium_Slide {}
    }
}
