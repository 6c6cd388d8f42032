import Zyk.Training
import Zyk.Ui

TrainingRedirect_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TrainingRedirect_SlideBehaviour {
            waiting: waiting

            Waiting { id: waiting; anchors.fill: parent; hasPlate: true; picture: "icons/training" }
        }
    }
}
