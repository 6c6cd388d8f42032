import Zyk.Platform
import Zyk.Ui

// A picture that answers a tap.
MainButtonBehaviour {
    id: button

    default property alias content: buttonGraphics.data

    SceneItem { id: buttonGraphics; width: button.width; height: button.height }
    Label { id: labelText }
}
