import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SeasonStairsBehaviour {
    id: stairs

    readonly property real last: 130  // how much wider the running season is
    readonly property real step: Math.min(260, (width - last) / Math.max(1, levels.length))
    readonly property real start: width - last - step * levels.length
    readonly property real rise: height - 140
    readonly property real nowAt: height - 46 - (heights[heights.length - 1] ?? 0) * rise  // of the running season

    Repeater {
        model: stairs.levels.length

        Item {
            id: season

            required property int index
            readonly property bool isNow: index === stairs.levels.length - 1
            readonly property string prize: stairs.prizes[index] ?? ""

            x: stairs.start + index * stairs.step
            y: stairs.height - height
            width: stairs.step + (isNow ? stairs.last : 0)
            height: 46 + (stairs.heights[index] ?? 0) * stairs.rise

            Rectangle {
                anchors { fill: parent; rightMargin: 3 }
                gradient: Gradient {
                    GradientStop {
                        position: 0; color: season.isNow ? PageClub.colour : Qt.darker(PageClub.colour, 1.3)
                    }
                    GradientStop { position: 1; color: Qt.darker(PageClub.colour, 2.6) }
                }

                Rectangle { width: parent.width; height: 5; color: PageClub.second }
            }
            Label {
                y: 6; width: stairs.step - 3; height: 38
                align: Label.Align.Center; font: Look.heading; color: PageClub.ink
                text: stairs.levels[season.index] ?? ""
            }
            Picture {
                visible: season.prize !== ""; x: (stairs.step - width) / 2; y: 4 - height; width: 54; height: 54
                sprite: season.prize
            }
        }
    }
}
