import QtQuick
import Zyk.Platform
import Zyk.Ui

UI_PageBehaviour {
    id: page

    default property alias slides: slideContainer.data

    width: 1280
    height: 720
    slideContainer: slideContainer

    SceneItem {
        id: slideContainer

        width: page.width
        height: page.height
    }
}
