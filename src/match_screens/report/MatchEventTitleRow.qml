import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d

MatchEventTitleRowBehaviour {
    id: event

    readonly property real half: width / 2 - 44

    height: 66

    Rectangle { x: (event.width - width) / 2; width: 4; height: event.height; color: Look.raised }
    Rectangle {
        x: (event.width - width) / 2
        y: 9
        width: Math.max(66, text_Min.width + 24)
        height: 42
        radius: 21
        color: event.isGoal ? Look.white : Look.night

        Label { id: text_Min; anchors.centerIn: parent; font: Look.label; color: event.isGoal ? Look.ink : Look.white }
        SceneItem {
            id: penalties; anchors.centerIn: parent; width: 34; height: 34
            Picture { anchors.fill: parent; sprite: "icons/penaltyKick" }
        }
    }
    Rectangle {
        id: plate

        x: event.isHome ? 0 : event.width - width
        width: event.half
        height: event.height - (event.isOpen ? 0 : 6)
        radius: 12
        color: event.isGoal ? Qt.darker(event.colour, 2.4) : Qt.alpha(Look.raised, 0.8)

        Rectangle { visible: event.isOpen; y: parent.height - 12; width: parent.width; height: 12; color: parent.color }
        Rectangle {
            x: event.isHome ? parent.width - 12 : 5; y: 9; width: 7; height: 42; radius: 3; color: event.colour
        }
        Row {
            x: event.isHome ? parent.width - width - 22 : 22
            height: 60
            spacing: 8
            layoutDirection: event.isHome ? Qt.RightToLeft : Qt.LeftToRight

            Picture { id: icon1; width: 34; height: 34; anchors.verticalCenter: parent.verticalCenter }
            PlayerPicture {
                id: photo; width: 56; height: 56; anchors.bottom: parent.bottom; photoType: PhotoShootRequester.HEAD
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter

                Label {
                    id: text_Name1

                    width: plate.width - 60 - (photo.visible ? 64 : 0) - (icon1.visible ? 42 : 0) -
                        (score.visible ? score.width : 0)
                    height: text_Name2.text ? 28 : 58
                    align: event.isHome ? Label.Align.Right : Label.Align.Left
                    wraps: !icon1.visible
                    font: icon1.visible ? Look.label : Look.note
                }
                Row {
                    visible: text_Name2.text !== ""
                    x: event.isHome ? parent.width - width : 0
                    spacing: 4

                    Picture { id: icon2; width: 22; height: 22 }
                    Label {
                        id: text_Name2; width: Math.min(implicitWidth, text_Name1.width - (icon2.visible ? 26 : 0))
                        height: 24
                        font: Look.note; color: Look.quiet
                    }
                }
            }
        }
        Label {
            id: score

            x: event.isHome ? 14 : parent.width - width - 14
            height: 60
            align: Label.Align.Center
            font: penalties.visible ? Look.tag : Look.title
            color: Look.white
        }
    }
}
