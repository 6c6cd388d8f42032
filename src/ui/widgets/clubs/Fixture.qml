import QtQuick
import Zyk.Platform
import Zyk.Ui

// A match in a list: both clubs, and between them the score, or a sign that it is live. The row's class fills in the
// parts.
ListRow {
    id: fixture

    property color result: Look.night  // for the own club: go won, night drawn, danger lost
    readonly property alias note: note   // the competition
    readonly property alias score: score.words
    readonly property alias live: live
    readonly property alias home: home
    readonly property alias away: away
    // it stands above the clubs, not between them
    readonly property bool hasLongNote: room < 500 && note.implicitWidth > 76
    readonly property real room: Math.min(width - 36, 720)  // on wide rows the clubs stay near the score
    readonly property real overhang: live.visible ? Math.max(0, live.width / 2 - 38) : 0  // over both managers' lines

    component Side: Item {
        id: side

        property bool isRight: false
        readonly property alias shirt: shirt
        readonly property alias club: club
        readonly property alias manager: manager

        x: isRight ? fixture.room - width : 0
        width: (fixture.room - 78) / 2
        height: parent.height

        ShirtPicture {
            id: shirt; x: side.isRight ? side.width - 38 : -16; anchors.verticalCenter: parent.verticalCenter; width: 54
            height: 54
        }
        Item {
            x: side.isRight ? 8 : 40
            width: side.width - 48
            height: parent.height

            Label {
                id: club

                y: fixture.hasLongNote ? 19 : 6
                width: parent.width
                height: 30
                align: side.isRight ? Label.Align.Right : Label.Align.Left
                font: Look.label
            }
            Label {
                id: manager

                x: side.isRight ? fixture.overhang : 0
                y: fixture.hasLongNote ? 42 : 35
                width: parent.width - fixture.overhang
                height: 26
                align: club.align
                font: Look.note
            }
        }
    }

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: fixture.room
        height: parent.height

        Side { id: home }
        Side { id: away; isRight: true }
        Label {
            id: note; anchors.horizontalCenter: parent.horizontalCenter; y: fixture.hasLongNote ? -1 : 1; width: 260
            height: 26
            align: Label.Align.Center; font: Look.note; color: Look.quiet
        }
        Chip {
            id: score; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; y: note.text ? 32 : 19
            width: 72
            colour: fixture.result
        }
        Chip {
            id: live; anchors.horizontalCenter: parent.horizontalCenter; y: note.text ? 29 : 17; height: 38
            colour: Look.reward; sign: fixture.room > 500 ? "icons/play" : ""
        }
    }
}
