import Zyk.Platform
import Zyk.Ui

// A flag alone; the chosen one stands on white.
FlagButtonBehaviour {
    id: tile

    kind: "quiet"
    buttonGraphics: plate
    labelText: nameless

    ButtonPlate {
        id: plate

        button: tile

        Picture { id: flag; x: 8; y: 5; width: tile.width - 16; height: tile.height - 14 }
        Label { id: nameless; visible: false }
    }
}
