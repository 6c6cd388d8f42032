import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

RankingCellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: RankingColumns {}

            Label { id: rankPosition; font: Look.heading; color: cell.isOwn ? Look.own : Look.white }
            SceneItem {
                ShirtPicture { id: shirt; y: 7; width: 58; height: 58 }
                RoundFrame {
                    id: managerFrame

                    y: 9
                    width: 54
                    frame: cell.isOwn ? Look.club : Look.rim

                    ProfilePicture { id: managerPicture; anchors.fill: parent; isRound: true }
                }
            }
            SceneItem {
                id: names

                Label {
                    id: firstLine; y: 4; width: names.width - 8; height: 34
                    font: Look.label; color: cell.isOwn ? Look.own : Look.white
                }
                ShirtPicture { id: teamShirt; y: 37; width: 28; height: 28 }
                Label {
                    id: secondLine; x: teamShirt.visible ? 34 : 0; y: 37; width: names.width - x - 8; height: 27
                    font: Look.note; color: cell.isOwn ? Look.own : Look.quiet
                }
            }
            SceneItem {
                LeagueBadge { id: league; y: 17 }
            }
            SceneItem {
                SceneItem {
                    id: strength

                    CircleSkill { id: goalKeeperSkill; y: 8; width: 56 }
                    CircleSkill { id: defenseSkill; x: 60; y: 8; width: 56 }
                    CircleSkill { id: midfieldSkill; x: 120; y: 8; width: 56 }
                    CircleSkill { id: attackSkill; x: 180; y: 8; width: 56 }
                }
                SceneItem {
                    id: reputation

                    Picture { id: reputationBadge; y: 11; width: 50; height: 50 }
                    Label { id: reputationName; x: 58; width: 178; height: 71; font: Look.label }
                }
            }
        }
    }
}
