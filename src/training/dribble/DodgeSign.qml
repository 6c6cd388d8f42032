import QtQuick
import Zyk.Platform
import Zyk.Ui

// Somebody comes, and the other lane is free. The whole half of the screen is the button.
SceneItem {
    id: sign

    required property int side  // 1 is the right one
    property bool isWanted: false

    width: 180
    height: 180
    opacity: isWanted ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: 80 } }

    Glow { anchors { fill: parent; margins: -50 } strength: 0.5 }
    Plate { anchors.fill: parent; radius: 90; color: Look.white; edge: Look.ink; edgeWidth: 7 }
    Picture {
        x: 52; y: 30; width: 76; height: 76
        sprite: "icons/singleArrow"; tint: Look.ink; rotation: sign.side > 0 ? 0 : 180
    }
    Label {
        x: 16; y: 108; width: 148; height: 40
        align: Label.Align.Center; font: Look.heading; color: Look.ink; term: "Players/Training/MiniGame/Dodge"
    }
    SequentialAnimation on scale {
        running: sign.isWanted
        loops: Animation.Infinite

        NumberAnimation { from: 1; to: 1.06; duration: 260 }
        NumberAnimation { from: 1.06; to: 1; duration: 260 }
    }
}
