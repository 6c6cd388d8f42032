import QtQuick
import Zyk.Market
import Zyk.Platform

// Every type of player: across what he does, down how he does it.
SceneItem {
    id: types

    property bool areGoalkeepers: false
    property bool isFilled: false
    readonly property var roles: areGoalkeepers ? ["Players/Tactics/Subs/Goalkeeper"] : [
        "Players/Tactics/Subs/Defender", "Players/PlayerTypes/Fullback", "Players/Tactics/Subs/Midfielder",
        "Players/PlayerTypes/Winger", "Players/Tactics/Subs/Forward"
    ]
    readonly property real firstColumn: 200
    readonly property real each: (width - firstColumn) / roles.length - 10
    readonly property alias buttons: buttons

    Repeater {
        model: types.roles

        Label {
            required property string modelData; required property int index
            x: types.firstColumn + index * (types.each + 10); width: types.each; height: 34; align: Label.Align.Center
            font: Look.label; color: Look.quiet; term: modelData
        }
    }
    Repeater {
        model: [
            ["Players/Technical", "icons/ball"], ["Players/Powerful", "market/powerful"],
            ["Players/Committed", "market/committed"]
        ]

        Item {
            required property var modelData
            required property int index

            y: 40 + index * 90

            Picture { y: 16; width: 48; height: 48; sprite: modelData[1] }
            Label { x: 58; width: types.firstColumn - 66; height: 80; font: Look.label; term: modelData[0] }
        }
    }
    Grid {
        id: buttons

        x: types.firstColumn
        y: 40
        rows: 3
        flow: Grid.TopToBottom
        spacing: 10

        Repeater {
            model: types.isFilled ? 3 * types.roles.length : 0

            ChoiceButton { width: types.each; height: 80; icon: "icons/tick" }
        }
    }
}
