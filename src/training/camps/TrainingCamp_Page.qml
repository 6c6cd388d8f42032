import Zyk.Training
import Zyk.Ui

TrainingCamp_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TrainingCamp_Slide {}
    }
}
