import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

AttributesCellViewBehaviour {
    id: cell

    height: 76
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
            columns: MarketColumns {}

            RowPerson { id: person; rarity: cell.rarity }
            Label { id: playerAgeText; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Repeater {
                model: 10

                SkillNumbers { inset: 3 }
            }
            SceneItem { CircleSkill { id: playerSkillCircle; x: 4; y: 8; width: 54 } }
            SceneItem {
                id: priceCell

                Label {
                    id: priceTag; width: priceCell.width; height: priceCell.height
                    align: Label.Align.Center; font: Look.heading
                }
            }
        }
    }
}
