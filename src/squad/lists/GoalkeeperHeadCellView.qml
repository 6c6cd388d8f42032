import QtQuick
import Zyk.Squad
import Zyk.Ui

GoalkeeperHeadCellViewBehaviour {
    id: head

    TableHead { x: 20; y: 34; width: head.width - 36; columns: SkillColumns { areGoalkeepers: true } }
    Slant { x: 0; y: 38; width: 14; height: 24 }
}
