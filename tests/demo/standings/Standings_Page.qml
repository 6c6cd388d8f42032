import Zyk.Demo
import Zyk.Ui

OrvanePage {
    row: slides

    UI_Page {
        id: slides

        Standings_Slide {}
    }
}
