import Zyk.Training
import Zyk.Ui

Training_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Training_Slide {}
    }
}
