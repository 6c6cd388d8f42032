import QtQuick
import Zyk.Market
import Zyk.Platform

// Gold is spent, green is left, red is too much.
WageHandlerBehaviour {
    id: bar

    property bool isUpright: false
    readonly property real length: (isUpright ? frame.height : frame.width) - 8
    readonly property color spentColour: spendingExceedsFunds ? Look.danger : Look.reward
    readonly property bool isNarrow: share < (isUpright ? 0.12 : 0.3)

    width: isUpright ? 108 : 451
    height: isUpright ? 400 : 50

    Picture { visible: bar.isUpright; x: 28; y: -2; width: 52; height: 40; sprite: "text/03" }
    Label {
        visible: bar.isUpright; y: 36; width: parent.width; height: 28
        align: Label.Align.Center; font: Look.tag; isOutlined: true; term: "Clubs/Finances/Wages"
    }
    Plate {
        id: frame

        anchors {
            fill: parent; topMargin: bar.isUpright ? 66 : 0; leftMargin: bar.isUpright ? 10 : 0
            rightMargin: bar.isUpright ? 10 : 0
        }
        radius: 14
        color: Look.ink

        Plate {
            anchors { fill: parent; margins: 4 }
            radius: 11; color: Qt.darker(Look.go, 1.25); low: Qt.darker(Look.go, 1.7)
        }
        Plate {
            id: spent

            visible: bar.share > 0
            x: 4
            y: bar.isUpright ? parent.height - 4 - height : 4
            width: bar.isUpright ? parent.width - 8 : Math.max(22, bar.length * bar.share)
            height: bar.isUpright ? Math.max(22, bar.length * bar.share) : parent.height - 8
            radius: 11
            color: Qt.lighter(bar.spentColour, 1.15)
            low: Qt.darker(bar.spentColour, 1.2)
        }
        Label {  // beside what is spent where that is too narrow
            id: wageSpentLabel

            visible: !bar.wageUnlimitedMode
            x: bar.isUpright ? 8 : bar.isNarrow ? spent.x + spent.width + 8 : spent.x + 8
            y: bar.isUpright ? (bar.isNarrow ? spent.y - 40 : spent.y + (spent.height - height) / 2) : 0
            width: bar.isUpright ? parent.width - 16 : bar.isNarrow ? 110 : spent.width - 16
            height: bar.isUpright ? 40 : parent.height
            align: bar.isNarrow && !bar.isUpright ? Label.Align.Left : Label.Align.Center
            font: Look.label
            isOutlined: bar.isNarrow
            color: bar.isNarrow || bar.spendingExceedsFunds ? Look.white : Look.ink
        }
        Label {
            id: wageAvailableLabel

            x: bar.isUpright ? 4 : parent.width - width - 14
            y: bar.isUpright ? 12 : 0
            width: bar.isUpright ? parent.width - 8 : 120
            height: bar.isUpright ? 40 : parent.height
            align: bar.isUpright ? Label.Align.Center : Label.Align.Right
            font: Look.label
            isOutlined: true
        }
    }
}
