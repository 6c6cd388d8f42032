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
            BoosterCard {
                id: attack; x: 228 + (defence.isRaised || midfield.isRaised ? row.raisedBy : 0)
                lean: 3; colour: Qt.tint(Look.reward, Qt.alpha(Look.danger, 0.6))
            }
        }
    }
    ParticleSystem {
        id: burst; width: 120; height: 160
        sprites: ["effects/spark"]; burst: 34; spread: 360; speed: 620; drag: 2.5; gravity: -60; lifeTime: 1.2
        pieceSize: 56; tumbles: false
    }
    SceneItem {
        id: flyer

        width: 220
        height: 300
        active: false

        Glow { anchors.centerIn: parent; width: 520; height: 620; colour: cards.flyerColour }
        Rectangle { anchors.fill: parent; radius: 26; color: cards.flyerColour; border { width: 6; color: Look.white } }
        Picture { id: flyerIcon; anchors.centerIn: parent; width: 160; height: 160 }
    }
}
