import QtQuick
import Zyk.Platform
import Zyk.Ui

// A club on its colours: shirt, name, manager. The right one is mirrored. The screen fills in the parts.
Item {
    id: plate

    property color colour: Look.club
    property bool isRight: false
    property real outer: 0  // how far the colour runs on towards the screen's edge
    property real beside: 0  // room that is kept free at the inner end
    property real besideManager: 0  // and there only beside the manager
    readonly property alias shirt: shirt
    readonly property alias club: club
    readonly property alias manager: manager

    implicitHeight: 70

    Slant {
        anchors {
            fill: parent; leftMargin: plate.isRight ? 0 : -plate.outer; rightMargin: plate.isRight ? -plate.outer : 0
        }
        colour: plate.colour
        isLeftStraight: !plate.isRight
        isRightStraight: plate.isRight
    }
    ShirtPicture {
        id: shirt; x: plate.isRight ? plate.width - width : 0; anchors.verticalCenter: parent.verticalCenter
        width: plate.height * 0.92; height: width
    }
    Item {
        x: plate.isRight ? 16 + plate.beside : shirt.width + 4
        width: plate.width - shirt.width - 20 - plate.beside
        height: plate.height

        Label {
            id: club

            y: manager.text ? 6 : 18
            width: parent.width
            height: 34
            align: plate.isRight ? Label.Align.Right : Label.Align.Left
            font: Look.heading
            color: Look.inkOn(plate.colour)
        }
        Label {
            id: manager

            x: plate.isRight ? plate.besideManager : 0
            y: 37
            width: parent.width - plate.besideManager
            height: 27
            align: club.align
            font: Look.note
            color: club.color
        }
    }
}
