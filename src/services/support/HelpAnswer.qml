import QtQuick
import Zyk.Platform

// One question of the help page, and what there is to say.
Column {
    id: answer

    property string question
    property alias answers: lines.model

    spacing: 4

    Label { term: "Help/Advice/" + answer.question; isBold: true; fontSize: 26; color: "#5bd13b" }
    Repeater {
        id: lines

        Label {
            required property string modelData

            width: 880
            wraps: true
            term: "Help/Advice/" + modelData
            fontSize: 22
        }
    }
}
