import QtQuick
import Zyk.Community
import Zyk.Platform

MessageFieldBehaviour {
    id: field

    property alias term: hint.term

    Plate {
        anchors.fill: parent; radius: 12; color: Look.ink; edge: input.activeFocus ? Look.white : Look.rim; edgeWidth: 3
    }
    Label {
        id: hint; x: 18; y: 14; visible: field.isEmpty && !input.inputMethodComposing
        font: Look.face(false, 26); color: Look.quiet
    }
    ScrollView {
        id: lines

        anchors { fill: parent; margins: 14 }
        movement: ScrollView.Clamped
        content: paper

        SceneItem {
            id: paper

            width: lines.width
            height: input.height

            TextEdit {
                id: input

                width: parent.width
                wrapMode: TextEdit.Wrap
                textFormat: TextEdit.PlainText
                color: Look.white
                selectionColor: Look.plain
                font: Look.face(false, 26)
            }
        }
    }
}
