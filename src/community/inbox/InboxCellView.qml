import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

InboxCellViewBehaviour {
    id: cell

    readonly property color ink: isSelected ? Look.ink : Look.white
    readonly property color quietInk: isSelected ? Look.ink : Look.quiet

    height: 78

    Plate {
        anchors { fill: parent; bottomMargin: 6 }
        radius: 12
        color: cell.isSelected ? Look.white : Qt.alpha(Look.raised, cell.isRead ? 0.4 : 1)
        scale: cell.isPressed ? 0.985 : 1
    }
    RoundFrame {
        x: 8
        y: 6
        width: 58
        frame: cell.isFromManager ? Look.reward : Look.rim

        Picture { id: icon; anchors.fill: parent; isRound: true }
        ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
    }
    Label {
        id: subjectLineLabel; x: 76; y: 4; width: parent.width - x - 78; height: 34; font: Look.label; color: cell.ink
    }
    Label {
        id: messageContentLabel; x: 76; y: 36; width: parent.width - x - (cell.isRead ? 14 : 44); height: 28
        font: Look.note; color: cell.quietInk
    }
    Label {
        id: messageTimeLabel; x: parent.width - width - 12; y: 4; width: 62; height: 32
        align: Label.Align.Right; font: Look.note; color: cell.quietInk
    }
    Plate {
        visible: !cell.isRead; x: parent.width - 30; y: 42; width: 16; height: 16
        radius: 8; color: Look.danger; edge: Look.white; edgeWidth: 2
    }
}
