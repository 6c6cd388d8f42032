import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

MatchFieldBehaviour {
    id: field

    Picture { anchors.fill: parent; sprite: "backgrounds/pitch"; fit: Picture.Fit.Stretch; tint: field.tacticsAlert ? Look.reward : Look.white }
    SceneItem { id: innerField; width: field.width; height: field.height }
}
