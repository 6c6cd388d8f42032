import Zyk.Training
import Zyk.Ui

TrainingRedirect_SlideBehaviour {
    Waiting { id: waiting; anchors.fill: parent; hasPlate: true; picture: "icons/training" }
}
