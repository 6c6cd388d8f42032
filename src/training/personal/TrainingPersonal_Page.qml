import Zyk.Training
import Zyk.Ui

TrainingPersonal_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TrainingPersonal_Slide {}
    }
}
