import QtQuick
import Zyk.Platform
import Zyk.Ui

TexScrollBehaviour {
    id: belt

    property string sprite
    property real side: 100  // of each picture

    clip: true

    Grid {
        x: -belt.uvOffset.x * belt.side
        y: (belt.uvOffset.y - 1) * belt.side
        columns: Math.ceil(belt.width / belt.side) + 1

        Repeater {
            model: (Math.ceil(belt.width / belt.side) + 1) * (Math.ceil(belt.height / belt.side) + 1)

            Picture { width: belt.side; height: belt.side; sprite: belt.sprite }
        }
    }
}
