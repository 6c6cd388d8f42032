import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

FacilityPanelBehaviour {
    id: side

    takesTaps: true

    Panel {
        id: panel

        anchors.fill: parent

        Label { id: header; width: parent.width - 70; height: 44; font: Look.title }
        Plate { y: 50; width: 112; height: 104; radius: 8; color: Look.night }
        StadiumPicture { id: picture; x: 3; y: 53; width: 106; height: 98; fit: Picture.Fit.Cover }
        Label {
            id: description; x: 124; y: 46; width: parent.width - x; height: 112
            wraps: true; font: Look.note; color: Look.quiet
        }
        FacilityLevel { id: currentLevel; y: 160; width: (parent.width - 10) / 2; height: 180 }
        FacilityLevel { id: nextLevel; x: currentLevel.width + 10; y: 160; width: currentLevel.width; height: 180 }
        Label {
            id: maxLevel; x: nextLevel.x; y: 160; width: nextLevel.width; height: 180
            align: Label.Align.Center; wraps: true; font: Look.heading; color: Look.reward; term: "Misc/Max level"
        }
        ScrollView {
            id: needs

            y: 344
            width: parent.width
            height: (buttonSkip.visible ? buttonSkip.y : infoBanner.visible ? infoBanner.y : buttonUpgrade.y) - y - 2
            content: requirements

            Label { id: requirements; width: needs.width; wraps: true; font: Look.note }
        }
        Picture {
            visible: requirements.height > needs.height && needs.goesOn; x: parent.width - width
            y: needs.y + needs.height - height; width: 32; height: 32
            sprite: "icons/expandPanelExpand"
        }
        SceneItem {
            id: infoBanner

            y: parent.height - (buttonSkip.visible ? 12 : 84) - height
            width: parent.width
            height: 50

            Plate { anchors.fill: parent; radius: 12; color: Look.night }
            Picture { x: 8; y: 7; width: 36; height: 36; sprite: "icons/clock" }
            Label { id: infoText; x: 52; width: parent.width - 60; height: 50; font: Look.note }
        }
        PriceButton {
            id: buttonUpgrade; y: parent.height - 74; width: parent.width; height: 74
            showAsCash: true; term: "Misc/Upgrade"
        }
        // Not where "Upgrade" stood: a second tap would buy what nobody has read.
        PriceButton {
            id: buttonSkip; y: buttonUpgrade.y - height; width: parent.width; height: 74
            term: "Misc/Buttons/Instant Upgrade"
        }
    }
    CloseButton { id: buttonClose; x: parent.width - 66; y: 10 }
    IconButton { id: buttonFullscreen; x: -66; y: parent.height - 60; sign: "icons/fullScreen" }
}
