import QtQuick
import Zyk.Platform
import Zyk.Squad
import Zyk.Ui

GoalkeeperHeadCellViewBehaviour {
    id: head

    height: 75

    TableHead { x: 20; y: 34; width: head.width - 36; columns: SkillColumns { areGoalkeepers: true } }
    Plate { x: 2; y: 38; width: 7; height: 24; radius: 3; color: Look.club }
}
