import Zyk.Competitions
import Zyk.Ui

WorldTourNew_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        WorldTourNew_Slide {}
    }
}
