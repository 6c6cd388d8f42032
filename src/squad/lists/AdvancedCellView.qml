import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Squad
import Zyk.Ui

AdvancedCellViewBehaviour {
    id: cell

    height: 75
    playerProfileTexture: person.face
    firstName: person.firstName
    playerNameText: person.surname
    playerAgeText: age
    retiringObj: person.retires
    skills: cells

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        TableCells {
            id: cells

            anchors.fill: parent
            columns: SkillColumns {}

            RowPerson { id: person; rarity: cell.rarity }
            Label { id: age; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Repeater {
                model: 10

                SkillNumbers { inset: 3 }
            }
        }
    }
}
