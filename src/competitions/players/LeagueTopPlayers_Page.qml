import Zyk.Competitions
import Zyk.Ui

LeagueTopPlayers_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LeagueTopPlayers_Slide {}
    }
}
