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
    playerAgeText: age
    retiringObj: person.retires
    defenseCircle: defence
    midCircle: midfield
    attackCircle: attack
    keeperCircle: goal
    gamesPlayedText: games
    goalText: goals
    assistText: assists
    manOfMatchText: best
    averageRatingText: rating
    cardsText: cards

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
            Figure { id: age }
            SceneItem {
                CircleSkill { id: defence; x: 10; y: 8; width: 54 }
                CircleSkill { id: midfield; x: 70; y: 8; width: 54 }
                CircleSkill { id: attack; x: 130; y: 8; width: 54 }
                CircleSkill { id: goal; x: 70; y: 8; width: 54 }
            }
            Figure { id: games }
            Figure { id: goals }
            Figure { id: assists }
            Figure { id: best }
            Figure { id: rating; font: Look.heading; color: Look.white }
            Figure { id: cards }
        }
    }
}
