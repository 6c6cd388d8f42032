import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

SearchRailBehaviour {
    id: rail

    readonly property real step: width / Math.max(1, prices.length)

    height: 176
    from: 0
    to: prices.length - 1
    wholeSteps: true
    inset: step / 2

    Plate {
        x: rail.step * 0.3; y: 130; width: parent.width - rail.step * 0.6; height: 16
        radius: 8; color: Look.ink; edge: Look.raised; edgeWidth: 2
    }
    Plate {
        x: rail.step * 0.3 + 4; y: 134; width: rail.step * (rail.value + 0.5) - x; height: 8
        radius: 4; color: Look.reward
    }
    Repeater {
        model: rail.prices

        Item {
            id: stop

            required property string modelData
            required property int index
            readonly property bool isChosen: index === rail.value
            readonly property bool isResting: rail.resting[index]

            x: index * rail.step
            width: rail.step
            height: rail.height

            Glow {
                visible: stop.isChosen; x: (parent.width - width) / 2; y: -80; width: 300; height: 290
                colour: Look.rarityLights[Math.min(6, stop.index)]; strength: 1
            }
            PrizeModel {
                x: (parent.width - width) / 2
                y: 140 - height * (0.5 + 0.325 * scale)  // it stands on the rail
                width: 190
                height: 190
                scale: stop.isChosen ? 1 : 0.62
                opacity: stop.isResting ? 0.5 : 1
                thing: PrizeModel.Thing.CardPack
                grade: stop.index

                Behavior on scale { NumberAnimation { duration: Look.quick } }
            }
            Picture {
                visible: stop.isResting; x: (parent.width - width) / 2; y: 66; width: 44; height: 44
                sprite: "icons/clock"
            }
            Chip {
                x: (parent.width - width) / 2; y: 142
                colour: stop.isChosen ? Look.white : Look.ink; text: stop.modelData
            }
        }
    }
}
