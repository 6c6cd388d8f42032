import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

GroupClubCellViewBehaviour {
    id: cell

    height: 70

    component Figure: Label { align: Label.Align.Center; color: Look.quiet }

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        Plate {
            visible: cell.goesOn && !cell.isOwn; x: -14; y: 8; width: 7; height: parent.height - 16
            radius: 3; color: Look.go
        }
        TableCells {
            anchors { fill: parent; rightMargin: -8 }
            columns: GroupColumns {}

            SceneItem {
                ShirtPicture {
                    id: groupShirt; x: -2; anchors.verticalCenter: parent.verticalCenter; width: 54; height: 54
                }
            }
            SceneItem {
                id: names

                Label {
                    id: groupViewClubName; y: 5; width: names.width; height: 31
                    font: Look.label; color: cell.isOwn ? Look.own : Look.white
                }
                Label {
                    id: groupViewClubOwner; y: 35; width: names.width; height: 26
                    font: Look.note; color: cell.isOwn ? Look.own : Look.quiet
                }
            }
            Figure { id: groupViewGamesPlayed }
            Figure { id: groupViewWin }
            Figure { id: groupViewDraws }
            Figure { id: groupViewLosses }
            Figure { id: groupViewGFGA }
            Figure { id: groupViewDifference }
            Figure { id: groupViewPoints; font: Look.heading; color: Look.white }
        }
    }
}
