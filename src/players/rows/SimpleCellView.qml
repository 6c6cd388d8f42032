import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

SimpleCellViewBehaviour {
    id: cell

    height: 75
    playerProfileTexture: person.face
    firstName: person.firstName
    playerNameText: person.surname
    retiringObj: person.retires

    component Figure: Label {
        align: Label.Align.Center
        font: Look.label
        color: Look.quiet
    }

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: SimpleColumns { room: cell.width }

            RowPerson { id: person; rarity: cell.rarity }
            Figure { id: playerAgeText }
            SceneItem {
                CircleSkill { id: defenseCircle; x: 10; y: 8; width: 54 }
                CircleSkill { id: midCircle; x: 70; y: 8; width: 54 }
                CircleSkill { id: attackCircle; x: 130; y: 8; width: 54 }
                CircleSkill { id: keeperCircle; x: 70; y: 8; width: 54 }
            }
            Figure { id: gamesPlayedText }
            Figure { id: goalText }
            Figure { id: assistText }
            Figure { id: manOfMatchText }
            Figure { id: averageRatingText; font: Look.heading; color: Look.white }
            Figure { id: cardsText }
        }
    }
}
