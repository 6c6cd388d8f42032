import Zyk.Platform
import Zyk.Ui

ScrollerBehaviour {
    id: list

    content: content

    SceneItem {
        id: content

        width: list.width
        height: list.height
    }
}
