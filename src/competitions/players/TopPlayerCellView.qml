import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

TopPlayerCellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: TopPlayerColumns {}

            Label { id: placeLabel; align: Label.Align.Center; font: Look.heading }
            SceneItem {
                Portrait { id: photoForFace; x: 6; anchors.verticalCenter: parent.verticalCenter; width: 60 }
            }
            Label { id: playerNameLabel; font: Look.heading; color: cell.isOwn ? Look.own : Look.white }
            SceneItem {
                ShirtPicture {
                    id: photoForShirt; x: 6; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56
                    opacity: cell.isSold ? 0.4 : 1
                }
            }
            SceneItem {
                id: names

                Label {
                    id: clubNameLabel; y: cell.isSold ? 20 : 6; width: names.width; height: 32
                    font: Look.label; color: cell.isSold ? Look.quiet : Look.white
                }
                Label { id: clubOwnerLabel; y: 37; width: names.width; height: 26; font: Look.note; color: Look.quiet }
            }
            Label { id: amountLabel; align: Label.Align.Center; font: Look.title }
        }
    }
}
