import QtQuick
import Zyk.Platform
import Zyk.Ui

// What the client shows until the first page is there: the same picture from the first moment on.
SceneItem {
    anchors.fill: parent

    Picture { anchors.fill: parent; fit: Picture.Fit.Cover; sprite: "backgrounds/BG_Stadium_Lit" }
    Glow { anchors.centerIn: parent; width: 1200; height: 760; colour: Look.ink; strength: 0.8 }
    LogoRoll {  // shows that something is under way
        anchors { centerIn: parent; verticalCenterOffset: -70 }
        width: 560
        height: 280

        Picture { anchors.fill: parent; sprite: "logo" }
    }
}
