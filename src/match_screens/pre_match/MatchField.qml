import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

MatchFieldBehaviour {
    id: field

    Picture {
        anchors.fill: parent
        opacity: field.isLit ? 1 : 0.4
        sprite: "backgrounds/pitch"
        fit: Picture.Fit.Stretch
        tint: field.tacticsAlert ? Look.reward : Look.white

        Behavior on opacity { NumberAnimation { duration: Look.calm } }
    }
    SceneItem { id: innerField; width: field.width; height: field.height }
}
