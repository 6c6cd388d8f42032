import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

ShopTabBehaviour {
    id: tab

    width: isExpanded ? 300 : 85
    height: 64
    opacity: isInteractable ? 1 : 0.4

    Behavior on width { NumberAnimation { duration: 250; easing.type: Easing.InOutQuad } }

    ButtonPlate {
        id: buttonGraphics

        button: tab

        Picture { x: tab.isExpanded ? 14 : 17; y: 4; width: 50; height: 50; sprite: tab.icon }
        Label {
            id: labelText; opacity: tab.isExpanded ? 1 : 0; x: 76; width: 212; height: parent.height
            font: Look.heading; color: tab.ink
        }
    }
}
