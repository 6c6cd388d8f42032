import Zyk.Competitions
import Zyk.Ui

LeagueRedirect_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LeagueRedirect_Slide {}
    }
}
