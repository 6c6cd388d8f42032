import QtQuick
import Zyk.Platform
import Zyk.Ui

BurgerMenuBehaviour {
    id: menu

    SceneItem { id: panelPlace; width: menu.width; height: menu.height }
    IconButton {
        id: buttonMenu

        x: menu.width - Look.edge - width
        y: 10
        sign: spinningBallIcon.visible ? "" : "icons/menu"

        Picture { id: glowBall; active: false; x: 12; y: -34; width: 76; height: 76; sprite: "effects/glow" }
        SceneItem { id: exclamationMark; x: buttonMenu.width - 24; y: -8; width: 32; height: 32; Badge {} }
        SceneItem {
            id: spinningBallIcon

            x: 10
            y: 7
            width: 36
            height: 36

            Picture {
                width: 36
                height: 36
                sprite: "icons/spinner"

                RotationAnimation on rotation {
                    from: 0; to: 360; duration: 1600; loops: Look.calls; running: spinningBallIcon.visible
                }
            }
        }
    }
}
