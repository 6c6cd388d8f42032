import Zyk.Platform
import Zyk.Ui

TutorialHandControllerBehaviour {
    id: place

    width: 120
    height: 120
    blocksTaps: false

    SceneItem {
        id: hand

        width: place.width
        height: place.height

        Picture { anchors.fill: parent; sprite: "icons/handPointer" }
    }
}
