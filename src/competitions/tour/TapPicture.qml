import Zyk.Platform
import Zyk.Ui

// A picture that answers a tap.
MainButtonBehaviour {
    id: button

    default property alias content: graphics.data

    buttonGraphics: graphics
    labelText: words

    SceneItem { id: graphics; width: button.width; height: button.height }
    Label { id: words }
}
