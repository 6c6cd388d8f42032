import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

BoosterCardsBehaviour {
    id: cards

    SceneItem {
        id: hand

        width: cards.width
        height: cards.height
        active: false

        Item {
            id: row

            readonly property real raisedBy: 46  // a raised card is wider: the others make room

            x: Look.edge
            y: cards.height - 240

            BoosterCard { id: defence; lean: -4; colour: Qt.darker(Look.go, 1.45) }
            BoosterCard { id: midfield; x: 114 + (defence.isRaised ? row.raisedBy : 0); lean: -1; colour: Look.plain }
            BoosterCard { id: attack; x: 228 + (defence.isRaised || midfield.isRaised ? row.raisedBy : 0); lean: 3; colour: Qt.tint(Look.reward, Qt.alpha(Look.danger, 0.6)) }
        }
    }
    SceneItem {
        id: flyer

        width: 220
        height: 300
        active: false

        Halo { anchors { fill: parent; margins: -26 } sprite: "effects/glowReward" }
        Rectangle { anchors.fill: parent; radius: 26; color: Look.panel; border { width: 6; color: Look.white } }
        Picture { id: flyerIcon; anchors.centerIn: parent; width: 160; height: 160 }
    }
}
