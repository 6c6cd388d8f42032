import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

Match_PlayersSlide_RowBehaviour {
    id: cell

    height: 58

    ListRow {
        anchors.fill: parent
        isPressed: cell.isPressed
        isEven: !cell.isOnPitch

        FavPos { id: favpos; x: -12; anchors.verticalCenter: parent.verticalCenter }
        PlayerPicture {
            id: photo; x: 54; anchors.bottom: parent.bottom; width: 54; height: 54
            photoType: PhotoShootRequester.HEAD; backgroundColor: "transparent"
        }
        Label {
            id: nameText; x: 114; width: signs.x - x - 6; height: parent.height
            font: Look.label; color: cell.isOnPitch ? Look.white : Look.quiet
        }
        Row {
            id: signs

            x: (mark.visible ? mark.x : parent.width) - width - 8
            anchors.verticalCenter: parent.verticalCenter
            spacing: cell.icons.length > 4 ? -10 : 3

            Repeater {
                model: cell.icons

                Picture { required property string modelData; width: 28; height: 28; sprite: modelData }
            }
        }
        Rectangle {
            id: mark

            visible: cell.mark > 0
            anchors { right: parent.right; rightMargin: -8; verticalCenter: parent.verticalCenter }
            width: 58
            height: 40
            radius: 9
            color: cell.mark >= 8 ? Look.go : cell.mark < 6 ? Look.danger : Look.night

            Label { id: rating; anchors.centerIn: parent; font: Look.label; color: Look.inkOn(mark.color) }
        }
    }
}
