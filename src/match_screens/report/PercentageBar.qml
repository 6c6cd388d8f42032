import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

// The larger share has the larger figure.
PercentageBarBehaviour {
    id: compared

    property alias term: what.term

    width: parent.width
    height: 86

    component Figure: Label {
        required property bool isMore

        anchors.verticalCenter: parent.verticalCenter
        width: 110
        height: 54
        align: Label.Align.Center
        font: Look.face(true, isMore ? 46 : 34)
        color: isMore ? Look.white : Look.quiet
    }

    Figure { id: leftValue; isMore: compared.share >= 0.5 }
    Figure { id: rightValue; x: parent.width - width; isMore: compared.share <= 0.5 }
    Label { id: what; x: bar.x; y: 8; width: bar.width; height: 30; align: Label.Align.Center; font: Look.label }
    Rectangle {
        id: bar

        readonly property real room: width - 10

        x: 116
        y: 44
        width: parent.width - 2 * x
        height: 26
        radius: 13
        color: Look.ink

        Rectangle {
            id: left

            x: 3
            y: 3
            width: bar.room * compared.share
            height: 20
            radius: 10
            color: compared.leftColour
            border { width: 3; color: compared.leftRim }  // some clubs play in black

            Behavior on width { NumberAnimation { duration: Look.count; easing.type: Easing.OutCubic } }
        }
        Rectangle {
            x: left.x + left.width + 4; y: 3; width: bar.room - left.width; height: 20
            radius: 10; color: compared.rightColour; border { width: 3; color: compared.rightRim }
        }
    }
}
