import QtQuick
import Zyk.Platform
import Zyk.Ui

PageManagerBehaviour {
    id: root

    burgerMenu: topAppBar.menu

    Picture {
        id: pageBackground

        anchors.fill: parent
        fit: Picture.Fit.Cover
        loadsLater: true
    }
    SceneItem {
        id: panelScreen

        width: root.width
        height: root.height
    }
    SceneItem {
        id: topView

        width: root.width
        height: root.height
    }
    SceneItem {
        id: panelTopBar

        width: root.width
        height: root.height
        active: false  // until a page wants it

        TopAppBar { id: topAppBar; width: root.width; height: root.height }
    }
    Modal {
        id: modal

        LoadingSpinner { id: loadingSpinner }
    }
    SceneItem {
        id: counterLayer

        width: root.width
        height: root.height
    }
    SceneItem {
        id: effectsLayer

        width: root.width
        height: root.height
        active: false
    }
    Chip { id: debugWarning; x: 4; y: root.height - height - 4; active: false; text: "DEBUG"; colour: Look.danger }
}
