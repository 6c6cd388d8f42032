import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

TrainedKeepersCellViewBehaviour {
    id: head

    height: 78

    SceneItem { id: nameOnly; Headline { x: 4; y: 20; term: "Players/Goalkeepers" } }
    TableHead { id: allSkills; x: 20; y: 24; width: head.width - 156; columns: SkillColumns { areGoalkeepers: true } }
}
