import QtQuick
import Zyk.Platform
import Zyk.Ui

UI_PageBehaviour {
    id: page

    default property alias slides: container.data

    width: 1280
    height: 720
    slideContainer: container

    SceneItem {
        id: container

        width: page.width
        height: page.height
    }
}
