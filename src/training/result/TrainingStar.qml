import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Training
import Zyk.Ui

TrainingStarBehaviour {
    id: star

    width: 200
    height: 340

    PlayerCardController2D { id: card }
    Glow { id: flash; x: -60; y: -60; width: 320; height: 394; opacity: 0; strength: 1 }
    TrainingFlex { id: flexMan }
    SceneItem {
        id: gainBox

        x: 22
        y: 274
        width: 156
        height: 60

        Plate { anchors.fill: parent; radius: 16; color: Look.ink; edge: Look.go; edgeWidth: 3 }
        Label { id: gainLabel; anchors { fill: parent; margins: 6 } align: Label.Align.Center; font: Look.title }
    }
}
