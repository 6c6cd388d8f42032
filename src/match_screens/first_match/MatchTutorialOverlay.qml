import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MatchTutorialOverlayBehaviour {
    id: overlay

    staffText: speech.words

    SceneItem {
        id: staffBox

        x: Look.edge + 410  // beside the booster cards
        y: overlay.height - 124 - height  // above the commentary, below the players' heads
        width: Math.min(700, overlay.width - x - 300)
        height: Math.max(150, speech.height)
        active: false

        RoundFrame {
            width: 130
            frame: Look.club

            Picture { id: staffImage; anchors.fill: parent; isRound: true; fit: Picture.Fit.Cover }
        }
        Plate { y: 112; width: staffName.implicitWidth + 24; height: 34; radius: 10; color: Look.ink }
        Label { id: staffName; x: 12; y: 112; height: 34; font: Look.tag }
        Speech {
            id: speech; x: Math.max(168, staffName.implicitWidth + 34); width: parent.width - x; height: implicitHeight
            pointAt: 50
        }
    }
}
