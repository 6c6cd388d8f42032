import QtQuick
import Zyk.Platform
import Zyk.Ui

// A club on its colours, to be tapped: its league's badge, name and manager.
MainButtonBehaviour {
    id: button

    property color colour: Look.club
    property bool isRight: false
    readonly property alias manager: manager
    readonly property alias level: shield.level
    readonly property alias levelIcon: shield.picture

    SceneItem {
        id: buttonGraphics

        width: button.width
        height: button.height

        Slant {
            anchors {
                fill: parent; leftMargin: button.isRight ? 0 : -Look.edge; rightMargin: button.isRight ? -Look.edge : 0
            }
            colour: button.colour
            isLeftStraight: !button.isRight
            isRightStraight: button.isRight
        }
        LeagueShield {
            id: shield; x: button.isRight ? button.width - width : 0; anchors.verticalCenter: parent.verticalCenter
            width: 54
        }
        Label {
            id: labelText

            x: button.isRight ? 20 : 68
            y: 4
            width: parent.width - 88
            height: 36
            align: button.isRight ? Label.Align.Right : Label.Align.Left
            font: Look.heading
            color: Look.inkOn(button.colour)
        }
        Label {
            id: manager
            clip: true; x: labelText.x; y: 38; width: labelText.width; height: 27; align: labelText.align
            font: Look.note; color: labelText.color
        }
    }
}
