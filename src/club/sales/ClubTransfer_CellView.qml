import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubTransfer_CellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        id: row

        readonly property real end: cell.width - 36  // of what stands in it

        anchors.fill: parent
        isPressed: cell.isPressed

        Portrait { id: playerProfileTexture; x: -6; y: 5; width: 60 }
        Label { id: playerNameText; x: 64; width: row.end - x - 436; height: cell.height - 4; font: Look.label }
        CircleSkill { id: defenseCircle; x: row.end - 430; y: 8; width: 54 }
        CircleSkill { id: midCircle; x: row.end - 370; y: 8; width: 54 }
        CircleSkill { id: attackCircle; x: row.end - 310; y: 8; width: 54 }
        CircleSkill { id: keeperCircle; x: row.end - 310; y: 8; width: 54 }
        Label {
            id: soldAmountText; x: row.end - 246; width: 176; height: cell.height - 4
            align: Label.Align.Right; font: Look.label; color: Look.reward
        }
        CalendarIcon { id: calIcon; x: row.end - 62; y: 6; width: 62; height: 58 }
    }
}
