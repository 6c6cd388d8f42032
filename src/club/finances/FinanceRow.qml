import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

FinanceRowBehaviour {
    id: row

    property string icon
    property alias term: words.term
    property bool isEven: false

    ListRow {
        anchors.fill: parent
        isEven: row.isEven

        Picture { x: -8; width: 46; height: 46; anchors.verticalCenter: parent.verticalCenter; sprite: row.icon }
        Label { id: words; x: 48; width: parent.width - x - 150; height: parent.height; wraps: true; font: Look.label }
        Label {
            id: nowLabel; anchors.right: parent.right; y: parent.height / 2 - height; width: 150; height: 32
            align: Label.Align.Right; font: Look.heading
        }
        Label {
            id: beforeLabel; anchors.right: parent.right; y: parent.height / 2; width: 150; height: 28
            align: Label.Align.Right; font: Look.note; color: Look.quiet
        }
    }
}
