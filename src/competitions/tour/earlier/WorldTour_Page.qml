import Zyk.Competitions
import Zyk.Ui

WorldTour_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        WorldTour_Slide {}
    }
}
