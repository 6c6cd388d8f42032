import QtQuick
import Zyk.Platform

// A place to write in: what it is for above, what one wrote large, a mistake below.
InputFieldBehaviour {
    id: field

    property alias title: title.text
    property alias term: title.term
    property alias hint: hint.text  // as long as it is empty
    property alias hintTerm: hint.term
    property string mistake
    property string icon
    property bool isSentence: false
    // a name, a code or a search is read letter by letter
    property int hints: isSentence ? Qt.ImhNone : Qt.ImhNoPredictiveText
    readonly property real above: title.text ? 32 : 0
    readonly property real below: mistake ? 34 : 0

    implicitWidth: 480
    implicitHeight: 68 + above + below

    Label { id: title; width: parent.width; height: 30; font: Look.note; color: Look.quiet }
    Plate {
        id: box

        y: field.above
        width: parent.width
        height: parent.height - field.above - field.below
        radius: 12
        color: Look.ink
        edge: field.mistake ? Look.danger : input.activeFocus ? Look.white : Look.rim
        edgeWidth: 3

        Picture {
            id: picture; visible: field.icon !== ""; x: 12; anchors.verticalCenter: parent.verticalCenter; width: 46
            height: 46
            sprite: field.icon
        }
        Label {
            id: hint; anchors.fill: input; visible: field.isEmpty && !input.inputMethodComposing; color: Look.quiet
        }
        TextInput {
            id: input

            anchors {
                fill: parent; leftMargin: field.icon ? 68 : 18; rightMargin: count.visible ? count.width + 30 : 18
            }
            inputMethodHints: field.hints
            verticalAlignment: TextInput.AlignVCenter
            clip: true
            color: Look.white
            selectionColor: Look.plain
            font: Look.heading
        }
    }
    Label {
        id: count; visible: field.most > 0; x: parent.width - width - 14; y: box.y; height: box.height
        font: Look.note; color: Look.quiet; text: input.length + " / " + field.most
    }
    Label { anchors.bottom: parent.bottom; width: parent.width; height: 30; font: Look.tag; text: field.mistake }
}
