import QtQuick
import Zyk.Players
import Zyk.Training
import Zyk.Ui

TrainedQualitiesBehaviour {
    id: qualities

    property real between: 70

    defenseCircle: defence
    midCircle: midfield
    attackCircle: attack
    keeperCircle: goal
    width: 2 * between + 60
    height: 60

    CircleSkill { id: attack; width: 58; Gain { x: 36; y: -8; value: qualities.gains[0] } }
    CircleSkill { id: midfield; x: qualities.between; width: 58; Gain { x: 36; y: -8; value: qualities.gains[1] } }
    CircleSkill { id: defence; x: 2 * qualities.between; width: 58; Gain { x: 36; y: -8; value: qualities.gains[2] } }
    CircleSkill { id: goal; x: qualities.between; width: 58; Gain { x: 36; y: -8; value: qualities.gains[3] } }
}
