import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

Tactics_SidebarBehaviour {
    id: sidebar

    takesTaps: true

    component Quality: Label {
        required property CircleSkill circle

        x: qualities.x + circle.x
        y: 208
        width: circle.width
        height: 24
        visible: circle.visible
        align: Label.Align.Center
        font: Look.tag
        color: Look.quiet
    }

    Panel {
        anchors.fill: parent
        inset: 14

        IconButton {  // his card
            id: playerFaceButton

            width: 126
            height: 126

            Item {
                anchors { fill: parent; margins: 3; bottomMargin: 9 }
                clip: true

                PlayerPicture { id: playerFacePhoto; x: -50; y: -30; width: 220; height: 220 }
            }
        }
        CloseButton { id: closeButton; x: parent.width - width }
        Column {
            x: 138
            width: parent.width - x

            Label { id: firstName; width: parent.width - 64; height: 26; font: Look.note; color: Look.quiet }
            Label { id: playerName; width: parent.width - 64; height: 36; font: Look.heading }
            Label { id: playerType; width: parent.width; height: 28; font: Look.tag }
            Label { id: playerRoutine; width: parent.width; height: 34; font: Look.note; color: Look.quiet }
        }
        SceneItem {  // why he can't play, at the foot of his picture
            id: playerStatus

            x: 3
            y: 85
            width: 120
            height: 32

            Plate { anchors.fill: parent; radius: 0; color: Look.ink }
            Picture { id: statusIcon; x: 4; y: 2; width: 28; height: 28 }
            Countdown {
                id: injuryTimer; x: 36; width: parent.width - x - 4; height: 32; font: Look.tag; color: Look.reward
            }
            Label { id: banTimer; x: 36; width: parent.width - x - 4; height: 32; font: Look.label; color: Look.reward }
        }
        Row {  // always in this order
            id: qualities

            y: 136
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 26

            CircleSkill { id: defence; width: 70 }
            CircleSkill { id: midfield; width: 70 }
            CircleSkill { id: attack; width: 70 }
            CircleSkill { id: goalkeeping; width: 70 }
        }
        Quality { circle: defence; term: "Players/Defense.shortened" }
        Quality { circle: midfield; term: "Players/Midfield.shortened" }
        Quality { circle: attack; term: "Players/Attack.shortened" }
        Quality { circle: goalkeeping; term: "Players/Goalkeeper.shortened" }
        Grid {
            id: skills

            y: 242
            width: parent.width
            columns: 2
            flow: Grid.TopToBottom
            rows: 5
            columnSpacing: 6
            rowSpacing: 5
        }
        MainButton {
            id: removeButton; anchors.bottom: parent.bottom; width: parent.width
            kind: "danger"; term: "Players/Tactics/Take off"
        }
        SceneItem {
            id: dragRemove

            anchors.bottom: parent.bottom
            width: parent.width
            height: 86

            Plate {
                anchors.fill: parent; radius: 14; color: Qt.alpha(Look.danger, 0.35); edge: Look.danger; edgeWidth: 4
            }
            Row {
                anchors.centerIn: parent
                spacing: 12

                Picture {
                    id: arrow

                    width: 44
                    height: 44
                    sprite: "icons/singleArrow"

                    SequentialAnimation on opacity {
                        running: dragRemove.visible
                        loops: Look.calls

                        NumberAnimation { from: 1; to: 0.3; duration: Look.pulse / 2 }
                        NumberAnimation { from: 0.3; to: 1; duration: Look.pulse / 2 }
                    }
                }
                Label { height: 44; font: Look.heading; term: "Players/Tactics/Take off" }
            }
        }
        Label {
            id: playerInList; anchors.bottom: parent.bottom; width: parent.width; height: 60
            align: Label.Align.Center; wraps: true; color: Look.quiet; term: "Players/Tactics/Choose a place"
        }
    }
}
