import Zyk.Platform
import Zyk.Ui

// A flag above its name; the chosen one stands on white.
FlagButtonBehaviour {
    id: tile

    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: tile

        Picture { id: flag; x: 8; y: 5; width: tile.width - 16; height: tile.height - 38 }
        Label { id: labelText; x: 6; y: tile.height - 36; width: tile.width - 12; height: 28; align: Label.Align.Center; font: Look.note; color: tile.ink }
    }
}
