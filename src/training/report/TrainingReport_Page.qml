import Zyk.Training
import Zyk.Ui

TrainingReport_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TrainingReport_Slide {}
    }
}
