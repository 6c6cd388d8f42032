import QtQuick
import Zyk.Platform
import Zyk.Ui

UI_PageBehaviour {
    id: page

    default property alias slides: slideContainer.data

    anchors.fill: parent

    SceneItem {
        id: slideContainer

        width: page.width
        height: page.height
    }
}
