import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

PlayerCard3DCellViewBehaviour {
    id: cell

    height: 62

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven

        TableCells {
            anchors.fill: parent
            columns: CareerColumns {}

            Label { id: standingLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            SceneItem {
                ShirtPicture { id: shirt; x: 6; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
            }
            SceneItem {
                id: where

                Label {
                    id: clubNameLabel; y: 2; width: where.width - 8; height: 30
                    font: Look.label; color: cell.isOwn ? Look.own : Look.white
                }
                Picture { id: clubLevelBadge; y: 32; width: 20; height: 20 }
                Label { id: flagNumber; x: 26; y: 30; height: 24; font: Look.note; color: Look.quiet }
            }
            Label { id: kLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: mLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: uLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: gradeLabel; align: Label.Align.Center; font: Look.heading }
        }
    }
}
