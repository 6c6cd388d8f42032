import QtQuick
import Zyk.Platform
import Zyk.Ui

// How hard a line trains: balls, and glowing ones that an offer adds.
SceneItem {
    id: line

    property alias term: name.term
    property int quality
    property int count: 0
    property int bonus: 0

    height: 50

    Plate { x: 2; y: 9; width: 8; height: 32; radius: 4; color: Look.qualities[line.quality] }
    Label { id: name; x: 22; width: balls.x - 28; height: parent.height; font: Look.label }
    Row {
        id: balls

        x: line.width - width
        y: 5
        spacing: 5

        Repeater {
            model: 5

            Item {
                id: place

                required property int index
                readonly property bool isBonus: index >= line.count && index < line.count + line.bonus

                width: 40
                height: 40

                Glow {
                    visible: place.isBonus; anchors { fill: parent; margins: -16 } colour: Look.reward; strength: 0.9
                }
                Plate {
                    anchors { fill: parent; margins: 3 }
                    radius: width / 2; color: place.isBonus ? Look.reward : Look.night
                }
                Picture {
                    visible: place.index < line.count + line.bonus
                    anchors { fill: parent; margins: place.isBonus ? 5 : 0 }
                    sprite: "icons/ball"
                }
            }
        }
    }
}
