import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSectionNewManagerRanksCellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        id: row

        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        RoundFrame {
            x: -4
            anchors.verticalCenter: parent.verticalCenter
            width: 56
            frame: cell.isOwn ? Look.club : Look.rim

            ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
        }
        Label {
            id: managerPosAndName; x: 66; width: signUpDate.x - x - 8; height: parent.height
            font: Look.label; color: cell.isOwn ? Look.own : Look.white
        }
        Label {
            id: signUpDate; x: parent.width - 230; width: 150; height: parent.height
            align: Label.Align.Right; font: Look.note; color: Look.quiet
        }
        IconButton {
            id: sendMessage; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter
            kind: "plain"; sign: "icons/inbox"
        }
    }
}
