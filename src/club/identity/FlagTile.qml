import Zyk.Platform
import Zyk.Ui

// A flag above its name; the chosen one stands on white.
FlagButtonBehaviour {
    id: tile

    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: tile

        Picture { id: flag; x: 8; y: 6; width: tile.width - 16; height: tile.height - 66 }
        Label {
            id: labelText; x: 5; y: tile.height - 61; width: tile.width - 10; height: 56
            align: Label.Align.Center; wraps: true; font: Look.note; color: tile.ink
        }
    }
}
