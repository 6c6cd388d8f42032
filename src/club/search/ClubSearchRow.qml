import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubSearchRowBehaviour {
    id: cell

    height: 75

    ListRow {
        id: row

        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        RoundFrame {
            x: -8; y: 8; width: 56; frame: cell.isOwn ? Look.club : Look.rim
            ProfilePicture { id: profilePic; anchors.fill: parent; isRound: true }
        }
        ShirtPicture { id: shirt; x: 50; y: 6; width: 58; height: 58 }
        Label {
            id: teamName; x: 116; y: 4; width: row.width - 434; height: 34
            font: Look.label; color: cell.isOwn ? Look.own : Look.white
        }
        Label {
            id: managerName; x: 116; y: 36; width: row.width - 434; height: 28
            font: Look.note; color: cell.isOwn ? Look.own : Look.quiet
        }
        LeagueBadge { id: league; x: row.width - 294; y: 17 }
        Picture { x: row.width - 212; y: 15; width: 42; height: 42; sprite: "icons/worldTour" }
        Label {
            id: worldRank; x: row.width - 160; width: 120; height: 71; align: Label.Align.Right; font: Look.heading
        }
    }
}
