import QtQuick
import Zyk.Platform
import Zyk.Training

PlayerPersonalTrainingBehaviour {
    id: skills

    readonly property real each: width / 10

    width: 600
    height: 96

    Item {
        id: arrows

        width: skills.width
        height: skills.height

        Repeater {
            model: 10

            SceneItem {
                required property int index

                x: index * skills.each
                y: (skills.height - height) / 2
                width: skills.each
                height: 30
                opacity: 0

                Picture { x: (parent.width - width) / 2; width: 30; height: 30; sprite: "icons/zoneUp" }
            }
        }
    }
    Repeater {
        model: [
            "Strength", "Stamina", "Pace", "Tackling", "Heading", "Positioning", "Crossing", "Passing", "Technique",
            "Finishing"
        ]

        Label {
            required property int index
            required property string modelData

            x: index * skills.each
            y: skills.height - height
            width: skills.each
            height: 30
            align: Label.Align.Center
            font: Look.tag
            color: Look.quiet
            term: "Players/Attributes/" + modelData + ".abbr"
        }
    }
}
