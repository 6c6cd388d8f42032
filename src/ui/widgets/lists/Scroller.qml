import Zyk.Platform
import Zyk.Ui

ScrollerBehaviour {
    id: list

    SceneItem {
        id: content

        width: list.width
        height: list.height
    }
}
