import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueNotQualified_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ChampionsLeagueNotQualified_Slide {}
    }
}
