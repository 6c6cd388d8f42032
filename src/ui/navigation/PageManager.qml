import QtQuick
import Zyk.Platform
import Zyk.Ui

PageManagerBehaviour {
    id: root

    width: 1280
    height: 720
    pageBackground: background
    panelScreen: screen
    panelTopBar: bar
    topAppBar: appBar
    burgerMenu: appBar.menu
    effectsLayer: effects
    topView: top
    loadingSpinner: spinner
    modal: general
    modalStaff: staff
    counterLayer: counters

    Picture {
        id: background

        anchors.centerIn: parent
        fit: Picture.Fit.Cover
        loadsLater: true
    }
    SceneItem {
        id: screen

        width: root.width
        height: root.height
    }
    SceneItem {
        id: bar

        width: root.width
        height: root.height

        TopAppBar { id: appBar }
    }
    SceneItem {
        id: top

        width: root.width
        height: root.height
    }
    Modal {
        id: general
    }
    Modal_Staff {
        id: staff
    }
    LoadingSpinner {
        id: spinner
    }
    SceneItem {
        id: counters

        width: root.width
        height: root.height
    }
    SceneItem {
        id: effects

        width: root.width
        height: root.height
        active: false
    }
}
