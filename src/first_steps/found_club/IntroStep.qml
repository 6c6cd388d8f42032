import QtQuick
import Zyk.Platform

// How far the founding of a club has come: country, name, kit.
Item {
    id: steps

    property int step

    visible: step > 0
    width: row.width
    height: 46

    Row {
        id: row

        spacing: 10

        Label { height: 46; font: Look.label; color: Look.quiet; term: "Misc/Step" }
        Repeater {
            model: ["Clubs/Country", "Clubs/Club name", "Clubs/Kit"]

            Plate {
                required property int index
                required property string modelData
                readonly property bool isDone: index < steps.step
                readonly property bool isNow: index + 1 === steps.step

                width: isNow ? name.width + 70 : 56
                height: 46
                radius: 23
                color: isDone ? Look.white : Look.night
                edge: isDone ? Look.white : Look.rim
                edgeWidth: 2

                Label {
                    x: parent.isNow ? 20 : 0; width: parent.isNow ? 20 : 56; height: 46
                    align: Label.Align.Center; font: Look.label; color: parent.isDone ? Look.ink : Look.quiet
                    text: parent.index + 1
                }
                Label {
                    id: name; visible: parent.isNow; x: 50; height: 46
                    font: Look.label; color: Look.ink; term: parent.modelData
                }
            }
        }
    }
}
