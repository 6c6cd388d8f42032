import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

KnockOutSideBehaviour {
    id: side

    readonly property color ink: isOwn ? Look.own : isOut ? Look.quiet : Look.white

    Plate {
        anchors.fill: parent
        radius: 11; color: side.isOwn ? Look.clubDeep : side.isKnown ? Look.raised : Look.night
        opacity: side.isOut ? 0.4 : 1
    }
    Plate { visible: side.isOwn; x: 5; y: 9; width: 6; height: parent.height - 18; radius: 3; color: Look.club }
    ShirtPicture {
        id: shirt; visible: side.isKnown; x: 14; anchors.verticalCenter: parent.verticalCenter; width: 48; height: 48
        opacity: side.isOut ? 0.6 : 1
    }
    Item {
        x: 68
        width: legScores.x - x - 4
        height: parent.height

        Label {
            id: clubName; y: parent.height / 2 - 28; width: parent.width; height: 30; font: Look.label; color: side.ink
        }
        Label {
            id: managerName; y: parent.height / 2 + 1; width: parent.width; height: 25
            font: Look.note; color: side.isOwn ? Look.own : Look.quiet
        }
    }
    Label {
        visible: !side.isKnown; x: 20; height: parent.height
        color: Look.quiet; term: side.isBye ? "Tournaments/No opponent" : "Tournaments/Still open"
    }
    Label { id: legScores; x: result.x - implicitWidth - 8; height: parent.height; font: Look.label; color: Look.quiet }
    Plate {
        id: result

        x: parent.width - width - 5
        anchors.verticalCenter: parent.verticalCenter
        width: 50
        height: parent.height - 10
        radius: 9
        color: side.isThrough ? Look.go : Look.night

        Label {
            id: score; anchors.fill: parent
            align: Label.Align.Center; font: Look.heading; color: Look.inkOn(result.color)
        }
    }
}
