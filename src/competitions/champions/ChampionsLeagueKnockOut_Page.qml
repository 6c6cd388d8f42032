import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueKnockOut_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ChampionsLeagueKnockOut_Slide {}
    }
}
