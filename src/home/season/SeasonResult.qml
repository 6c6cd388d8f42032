import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

// What was reached in one competition; what was won is golden and stands higher.
SeasonResultBehaviour {
    id: result

    property alias term: name.term
    property alias cup: cup.sprite
    property bool hasCup: true  // unless it is lifted

    Picture {
        id: cup; visible: result.hasCup
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top; bottomMargin: -14 } width: 170
        height: 170
    }
    Panel { anchors.fill: parent; isPrize: result.isWon || result.isPromotion }
    Label {
        id: name; x: 10; y: 12; width: parent.width - 20; height: 30
        align: Label.Align.Center; font: Look.note; color: Look.quiet
    }
    Picture { visible: result.isPromotion; x: 14; y: 48; width: 44; height: 44; sprite: "icons/zoneUp" }
    Label {
        id: words

        x: result.isPromotion ? 58 : 10
        y: 40
        width: parent.width - x - 10
        height: parent.height - 56
        align: Label.Align.Center
        font: result.isWon || result.isPromotion ? Look.title : Look.heading
        color: result.isWon ? Look.reward : result.isPromotion ? Look.go : Look.white
    }
}
