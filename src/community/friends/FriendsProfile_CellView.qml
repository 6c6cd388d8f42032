import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

FriendsProfile_CellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors { fill: parent; rightMargin: -8 }
            columns: FriendColumns {}

            Label { id: worldRank; align: Label.Align.Center; font: Look.label }
            SceneItem {
                id: names

                RoundFrame {
                    anchors.verticalCenter: parent.verticalCenter; frame: cell.isOwn ? Look.club : Look.rim
                    ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
                    FacebookPicture { id: socialPicture; anchors.fill: parent; isRound: true }
                }
                ShirtPicture { id: shirt; x: 48; anchors.verticalCenter: parent.verticalCenter; width: 60; height: 60 }
                Label {
                    id: managerName; x: 114; y: 2; width: names.width - x; height: 36
                    font: Look.heading; color: cell.isOwn ? Look.own : Look.white
                }
                Label {
                    id: teamName
                    clip: true; x: 114; y: 36; width: names.width - x; height: 30; font: Look.note; color: Look.quiet
                }
            }
            SceneItem {
                Picture { id: leagueType; x: 12; anchors.verticalCenter: parent.verticalCenter; width: 46; height: 46 }
                Label { id: leagueLevel; x: 64; width: 62; height: parent.height; font: Look.label }
            }
            SceneItem {
                Picture {
                    id: socialIcon; anchors.verticalCenter: parent.verticalCenter; width: 42; height: 42
                    sprite: "icons/social"
                }
                Picture {
                    id: zarvoIcon; anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44
                    sprite: "app_icon"
                }
                IconButton {
                    id: buttonRemove; anchors.verticalCenter: parent.verticalCenter; x: 52; plateWidth: 48
                    plateHeight: 48; sign: "icons/close"
                }
            }
        }
        MainButton {
            id: buttonConfirm; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter; width: 270
            height: 56
            kind: "danger"; term: "Users/FriendsCenter/Remove friend?"; isFinal: true
        }
    }
}
