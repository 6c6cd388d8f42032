import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

PlayerCard3DCellViewBehaviour {
    id: cell

    height: 62
    standingLabel: season
    clubNameLabel: club
    clubLevelBadge: badge
    flagNumber: division
    kLabel: matches
    mLabel: goals
    uLabel: assists
    gradeLabel: rating

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven

        TableCells {
            anchors.fill: parent
            columns: CareerColumns {}

            Label { id: season; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            SceneItem {
                ShirtPicture { id: shirt; x: 6; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
            }
            SceneItem {
                id: where

                Label { id: club; y: 2; width: where.width - 8; height: 30; font: Look.label; color: cell.isOwn ? Look.own : Look.white }
                Picture { id: badge; y: 32; width: 20; height: 20 }
                Label { id: division; x: 26; y: 30; height: 24; font: Look.note; color: Look.quiet }
            }
            Label { id: matches; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: goals; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: assists; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: rating; align: Label.Align.Center; font: Look.heading }
        }
    }
}
