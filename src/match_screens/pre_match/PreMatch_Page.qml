import Zyk.MatchScreens
import Zyk.Ui

PreMatch_PageBehaviour {
    UI_Page {
        id: row

        PreMatch_Slide { id: prematchSlide }
    }
}
