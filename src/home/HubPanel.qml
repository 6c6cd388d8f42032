import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

HubPanelBehaviour {
    id: panel

    width: 694
    height: 252
    icon: icon
    border: border
    managerPicture: managerPicture
    header: header
    description: description
    button: button
    prize: prize
    currentLeague: currentLeague
    goalLeague: goalLeague

    Plate { anchors.fill: parent }
    GlowRotate {
        anchors.centerIn: prize.visible ? prize : icon
        width: 230
        height: 230
        rotateTime: 30
        visible: panel.isReady

        Picture { anchors.fill: parent; sprite: "effects/ray"; tint: "#b0ffb833" }
    }
    Picture { id: border; anchors.fill: icon; anchors.margins: -14; sprite: "achievements/borderSolo1" }
    Picture { id: icon; x: 36; y: 44; width: 150; height: 150 }
    ProfilePicture {
        id: managerPicture

        anchors.fill: icon
        fit: Picture.Fit.Cover
        isRound: true

        Rectangle { anchors { fill: parent; margins: -4 } radius: width / 2; color: "transparent"; border { color: "#8fd8cf"; width: 4 } }
    }
    Picture { id: prize; anchors { right: parent.right; rightMargin: 60 } y: 20; width: 124; height: 124 }
    Label {
        id: header

        anchors { left: icon.right; leftMargin: 36; right: prize.visible ? prize.left : parent.right; rightMargin: 24 }
        y: 26
        height: 46
        isTitle: true
        fontSize: 36
        smallestFontSize: 20
    }
    Label {
        id: description

        anchors { left: header.left; right: header.right }
        y: 74
        height: 66
        wraps: true
        fontSize: 24
        smallestFontSize: 15
        color: "#c7e8e3"
    }
    ProgressBar {
        anchors { left: header.left; bottom: parent.bottom; bottomMargin: 38 }
        visible: panel.hasProgress
        width: 220
        share: panel.progress
        text: panel.progressText
        colour: "#1ebeee"

        Picture { id: currentLeague; x: -10; y: -6; width: 48; height: 48 }
        Picture { id: goalLeague; x: 182; y: -6; width: 48; height: 48 }
    }
    MainButton {
        id: button

        anchors { right: parent.right; bottom: parent.bottom; rightMargin: 22; bottomMargin: 22 }
        width: 200
        height: 66
        buttonColor: ButtonColor.Blue
    }
}
