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
    retiringObj: person.retires

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        TableCells {
            id: skills

            anchors.fill: parent
            columns: SkillColumns {}

            RowPerson { id: person; rarity: cell.rarity }
            Label { id: playerAgeText; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Repeater {
                model: 10

                SkillNumbers { inset: 3 }
            }
        }
    }
}
