import Zyk.Platform
import Zyk.Ui

ScrollerBehaviour {
    id: list

    content: rows

    SceneItem {
        id: rows

        width: list.width
        height: list.height
    }
}
