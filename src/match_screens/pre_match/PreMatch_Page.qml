import Zyk.MatchScreens
import Zyk.Ui

PreMatch_PageBehaviour {
    row: row
    prematchSlide: prematchSlide

    UI_Page {
        id: row

        PreMatch_Slide { id: prematchSlide }
    }
}
