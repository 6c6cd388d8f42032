import QtQuick
import Zyk.Platform
import Zyk.Ui

// The ground of a celebration: for once nothing else matters. What is celebrated stands before turning rays.
SceneItem {
    id: stage

    property real middle: height / 2  // of the rays
    property alias rays: rays
    property alias confetti: confetti
    default property alias content: content.data

    anchors.fill: parent
    takesTaps: true

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.72 }
    SceneItem {
        id: rays

        x: (parent.width - width) / 2
        y: stage.middle - height / 2
        width: 1100
        height: 1100

        GlowRotate {
            anchors.fill: parent
            rotateTime: 30

            Picture { anchors.fill: parent; sprite: "effects/rays" }
        }
    }
    SceneItem { id: confetti; anchors.fill: parent }
    Item { id: content; anchors.fill: parent }
}
