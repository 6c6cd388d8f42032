import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

HubPanelBehaviour {
    id: panel

    width: 694
    height: 252
    icon: sign
    border: frame
    managerPicture: portrait
    header: title
    description: words
    button: more
    prize: chest
    currentLeague: leagueNow
    goalLeague: leagueToReach

    Plate { anchors.fill: parent }
    GlowRotate {
        anchors.centerIn: chest.visible ? chest : sign
        width: 230
        height: 230
        rotateTime: 30
        visible: panel.isReady

        Picture { anchors.fill: parent; sprite: "effects/ray"; tint: "#b0ffb833" }
    }
    Picture { id: frame; anchors.fill: sign; anchors.margins: -14; sprite: "achievements/borderSolo1" }
    Picture { id: sign; x: 36; y: 44; width: 150; height: 150 }
    ProfilePicture {
        id: portrait

        anchors.fill: sign
        fit: Picture.Fit.Cover
        isRound: true

        Rectangle { anchors { fill: parent; margins: -4 } radius: width / 2; color: "transparent"; border { color: "#8fd8cf"; width: 4 } }
    }
    Picture { id: chest; anchors { right: parent.right; rightMargin: 60 } y: 20; width: 124; height: 124 }
    Label {
        id: title

        anchors { left: sign.right; leftMargin: 36; right: chest.visible ? chest.left : parent.right; rightMargin: 24 }
        y: 26
        height: 46
        isTitle: true
        fontSize: 36
        smallestFontSize: 20
    }
    Label {
        id: words

        anchors { left: title.left; right: title.right }
        y: 74
        height: 66
        wraps: true
        fontSize: 24
        smallestFontSize: 15
        color: "#c7e8e3"
    }
    ProgressBar {
        anchors { left: title.left; bottom: parent.bottom; bottomMargin: 38 }
        visible: panel.hasProgress
        width: 220
        share: panel.progress
        text: panel.progressText
        colour: "#1ebeee"

        Picture { id: leagueNow; x: -10; y: -6; width: 48; height: 48 }
        Picture { id: leagueToReach; x: 182; y: -6; width: 48; height: 48 }
    }
    MainButton {
        id: more

        anchors { right: parent.right; bottom: parent.bottom; rightMargin: 22; bottomMargin: 22 }
        width: 200
        height: 66
        buttonColor: MainButton.Blue
    }
}
