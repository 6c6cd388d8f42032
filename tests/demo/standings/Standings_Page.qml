import Zyk.Demo
import Zyk.Ui

Standings_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        Standings_Slide {}
    }
}
