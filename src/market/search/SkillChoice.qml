import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Ui

SkillChoiceBehaviour {
    id: choice

    property alias term: labelText.term

    width: 200
    height: 236
    opacity: isInteractable ? 1 : 0.45

    SceneItem {
        id: buttonGraphics

        width: choice.width
        height: choice.height

        Panel { anchors.fill: parent; inset: 0 }
        Plate { visible: choice.isChosen; anchors.fill: parent; radius: Look.round; color: Look.white }
        CircleSkill {
            id: circle; x: (parent.width - width) / 2; y: choice.isChosen ? 18 : 26; width: choice.isChosen ? 128 : 112
        }
        Label {
            id: labelText; x: 8; y: 152; width: parent.width - 16; height: 36
            align: Label.Align.Center; font: Look.heading; color: choice.isChosen ? Look.ink : Look.white
        }
        Label {
            x: 8
            y: 188
            width: parent.width - 16
            height: 30
            align: Label.Align.Center
            font: Look.note
            color: choice.isChosen ? Look.raised : Look.quiet
            term: !choice.isChosen || choice.value === 0 ? "Players/Transfer/Any" :
                choice.isToBeat ? "Players/Transfer/betterthan" : "Players/Transfer/orbetter"
        }
    }
    IconButton {
        id: buttonClear; x: choice.width - width - 2; y: 2; plateWidth: 40; plateHeight: 40; sign: "icons/close"
    }
}
