import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

UpgradeInfoBoxBehaviour {
    takesTaps: true

    Panel {
        anchors.fill: parent

        Plate { width: 200; height: parent.height; radius: 12; color: Look.night }
        StadiumPicture { id: picture; x: 3; y: 3; width: 194; height: parent.height - 6; fit: Picture.Fit.Cover }
        Label { id: header; x: 216; width: parent.width - x; height: 40; font: Look.heading }
        Label {
            id: infoText; x: 216; y: 42; width: parent.width - x - (boosts.visible ? boosts.width + 14 : 0)
            height: parent.height - y - 70
            across: Label.Across.Top; wraps: true; font: Look.note; color: Look.quiet
        }
        FacilityLevel { id: boosts; x: parent.width - width; width: 216; height: 184 }
        SceneItem {
            id: countdownHolder

            x: 216
            y: parent.height - 56
            width: infoText.width
            height: 50

            Plate { anchors.fill: parent; radius: 12; color: Look.night }
            Picture { x: 8; y: 7; width: 36; height: 36; sprite: "icons/clock" }
            Label { id: buildingCountdown; x: 52; width: parent.width - 60; height: 50; font: Look.note }
        }
        PriceButton {
            id: btnUpgrade; x: 216; y: parent.height - 62; width: infoText.width; height: 62
            showAsCash: true; kind: "go"; term: "Misc/Upgrade"
        }
    }
}
