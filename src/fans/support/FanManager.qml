import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanManagerBehaviour {
    id: manager

    property int place  // in a ranking; none where there is no order

    height: 138

    RoundFrame {
        x: (manager.width - width) / 2
        width: 76
        frame: manager.isOwn ? Look.club : manager.place === 1 ? Look.reward : Look.rim

        ProfilePicture { id: picture; anchors.fill: parent; isRound: true }
    }
    Chip {
        visible: manager.place > 0; x: manager.width / 2 - 56; y: -4
        text: manager.place; colour: manager.place === 1 ? Look.reward : Look.night
    }
    Label {
        id: managerName; y: 78; width: manager.width - 6; height: 30
        align: Label.Align.Center; font: Look.label; color: manager.isOwn ? Look.own : Look.white
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 107
        spacing: 4

        Picture { id: badge; width: 28; height: 28 }
        Label { id: leagueLevel; height: 28; font: Look.note; color: Look.quiet }
    }
}
