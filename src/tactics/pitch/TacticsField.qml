import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

// From behind the own goal, attack is up. The bench stands at its right.
TacticsFieldBehaviour {
    id: field

    Picture {
        x: (bench.x - Look.gap - width) / 2
        width: Math.min(bench.x - Look.gap, height * 1.5)
        height: field.height
        sprite: "backgrounds/pitch"
        fit: Picture.Fit.Stretch

        SceneItem { id: fieldInner; anchors.fill: parent }
    }
    Panel {
        id: bench

        x: field.width - width
        y: 6
        width: 124
        height: field.height - 6
        inset: 2

        SceneItem { id: fieldBench; anchors { fill: parent; topMargin: 6; bottomMargin: 6 } }
    }
}
