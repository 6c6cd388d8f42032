import QtQuick
import Zyk.Platform
import Zyk.Ui

// What every modal lies on: a head in the club's colour that says what it is about, room for the rest, and at most two
// buttons below, the main one at the right.
SceneItem {
    id: modal

    property string title
    property string titleTerm  // where there is no title
    property alias close: cross
    property alias buttons: row.data
    readonly property int headHeight: 72
    default property alias content: body.data

    width: 640
    height: 400
    takesTaps: true

    Panel { anchors.fill: parent }
    Rectangle {
        width: parent.width
        height: modal.headHeight
        radius: Look.round
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(Look.club, 1.15) }
            GradientStop { position: 1; color: Qt.darker(Look.club, 1.2) }
        }

        Rectangle {
            anchors.bottom: parent.bottom; width: parent.width; height: Look.round; color: Qt.darker(Look.club, 1.2)
        }
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 5; color: Look.clubSecond }
    }
    component Heading: Label {
        x: 26
        width: modal.width - x - (cross.visible ? 84 : 26)
        height: modal.headHeight - 5
        font: Look.title
        color: Look.clubInk
    }
    Heading { text: modal.title }
    Heading { visible: modal.title === ""; term: modal.titleTerm }
    CloseButton { id: cross; anchors { right: parent.right; top: parent.top; rightMargin: 8; topMargin: 5 } }
    Item {
        id: body

        anchors { fill: parent; margins: 26; topMargin: modal.headHeight + 20; bottomMargin: row.height > 0 ? 104 : 26 }
    }
    Row {
        id: row

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
        spacing: Look.gap
    }
}
