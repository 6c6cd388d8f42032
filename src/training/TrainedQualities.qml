import QtQuick
import Zyk.Players
import Zyk.Training
import Zyk.Ui

TrainedQualitiesBehaviour {
    id: qualities

    property real between: 70

    width: 2 * between + 60
    height: 60

    CircleSkill { id: attackCircle; width: 58; Gain { x: 36; y: -8; value: qualities.gains[0] } }
    CircleSkill { id: midCircle; x: qualities.between; width: 58; Gain { x: 36; y: -8; value: qualities.gains[1] } }
    CircleSkill {
        id: defenseCircle; x: 2 * qualities.between; width: 58
        Gain { x: 36; y: -8; value: qualities.gains[2] }
    }
    CircleSkill { id: keeperCircle; x: qualities.between; width: 58; Gain { x: 36; y: -8; value: qualities.gains[3] } }
}
