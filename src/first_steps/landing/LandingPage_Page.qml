import Zyk.FirstSteps
import Zyk.Ui

LandingPage_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LandingPage_Slide {}
    }
}
