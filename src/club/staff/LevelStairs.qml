import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

LevelStairsBehaviour {
    id: stairs

    readonly property real step: (width + 8) / 7

    from: 1
    to: 7
    wholeSteps: true
    inset: step / 2

    Repeater {
        model: 7

        Item {
            id: one

            required property int index
            readonly property bool isReached: index < stairs.level
            readonly property bool isNext: index === stairs.level && stairs.canRise
            readonly property bool isTold: index + 1 === stairs.value
            readonly property bool isLit: isReached || isNext
            readonly property color colour: isReached ? Look.reward : isNext ? Look.go : Look.night

            x: index * stairs.step
            width: stairs.step - 8
            height: stairs.height

            Glow {
                visible: one.isNext; x: -50; y: bar.y - 90; width: parent.width + 100; height: 220
                colour: Look.go; strength: 0.8
            }
            Plate {
                x: bar.x - 3; y: bar.y - 3; width: bar.width + 6; height: bar.height + 6
                radius: 13; color: one.isTold ? Look.white : Look.ink
            }
            Plate {
                id: bar

                y: parent.height - height
                width: parent.width
                height: 64 + one.index * (stairs.height - 64 - 52) / 6
                radius: 10
                color: one.isLit ? Qt.lighter(one.colour, 1.15) : one.colour
                low: one.isLit ? Qt.darker(one.colour, 1.35) : one.colour

                Behavior on color { ColorAnimation { duration: Look.calm } }
            }
            Plate {
                x: (parent.width - 38) / 2; y: parent.height - 48; width: 38; height: 38; radius: 19; color: Look.ink
            }
            Label {
                x: (parent.width - 38) / 2; y: parent.height - 48; width: 38; height: 38
                align: Label.Align.Center; font: Look.label; color: one.isLit ? Look.white : Look.quiet
                text: one.index + 1
            }
            Picture {
                visible: one.index + 1 === stairs.star; x: (parent.width - 44) / 2; y: bar.y + 10; width: 44; height: 44
                sprite: "icons/star"
            }
            Label {
                y: bar.y - 46; width: parent.width; height: 44
                align: Label.Align.Center; font: one.isNext ? Look.title : Look.heading
                color: one.isLit ? Look.white : Look.quiet; text: stairs.gains[one.index] ?? ""
            }
        }
    }
}
