import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueHub_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ChampionsLeagueHub_Slide {}
    }
}
