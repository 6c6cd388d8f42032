import QtQuick
import Zyk.Platform
import Zyk.Ui

PageManagerBehaviour {
    id: root

    pageBackground: pageBackground
    panelScreen: panelScreen
    panelTopBar: panelTopBar
    topAppBar: topAppBar
    burgerMenu: topAppBar.menu
    effectsLayer: effectsLayer
    topView: topView
    loadingSpinner: loadingSpinner
    modal: modal
    counterLayer: counterLayer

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
}
