import Zyk.MatchScreens
import Zyk.Ui

MatchRedirectPageBehaviour {
    row: row

    UI_Page { id: row; Slide {} }
}
