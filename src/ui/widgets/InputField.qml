import QtQuick
import Zyk.Platform

InputFieldBehaviour {
    id: field

    width: 480
    height: 68
    input: input

    Rectangle {
        anchors.fill: parent
        radius: 12
        color: "#80000f12"
        border { color: input.activeFocus ? "#5bd13b" : "#2c6f70"; width: 2 }
    }
    Label {
        anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
        visible: field.isEmpty
        text: field.hint
        fontSize: 28
        color: "#7fa9a8"
    }
    TextInput {
        id: input

        anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
        verticalAlignment: TextInput.AlignVCenter
        clip: true
        color: "white"
        selectionColor: "#5bd13b"
        font { family: "Noto Sans"; pixelSize: 28 }
    }
}
