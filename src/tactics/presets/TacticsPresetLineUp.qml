import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsPresetLineUpBehaviour {
    id: choice

    readonly property bool isFilled: state === TacticsPresetLineUpBehaviour.Filled
    readonly property color ground: isSelected ? Look.reward : Look.night

    width: 344
    height: 96
    opacity: state === TacticsPresetLineUpBehaviour.Locked ? 0.5 : 1

    Plate {
        anchors.fill: parent
        radius: 14; color: choice.isSelected ? Look.white : choice.isFilled ? Look.raised : Look.night
    }
    Item {
        visible: choice.isFilled
        anchors.verticalCenter: parent.verticalCenter
        height: 58

        Portrait { id: third; x: 80; width: 58; backgroundColor: choice.ground }
        Portrait { id: second; x: 45; width: 58; backgroundColor: choice.ground }
        Portrait { id: first; x: 10; width: 58; backgroundColor: choice.ground }
    }
    Label {
        visible: !choice.isFilled; x: 16; width: 50; height: parent.height
        align: Label.Align.Center; font: Look.number; color: Look.rim; text: "+"
    }
    Label {
        id: lineUpName

        x: choice.isFilled ? 148 : 76
        width: (deleteButton.visible ? deleteButton.x : parent.width) - x - 8
        height: parent.height
        wraps: true
        font: Look.label
        color: choice.isSelected ? Look.ink : choice.isFilled ? Look.white : Look.quiet
    }
    IconButton {
        id: deleteButton; anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        sign: "icons/close"
    }
}
