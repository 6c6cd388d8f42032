import QtQuick
import Zyk.Platform

// One question of the help page, and what there is to say.
Column {
    id: answer

    property string question
    property alias answers: lines.model

    spacing: 4

    Label { term: "Help/Advice/" + answer.question; color: Look.white; font: Look.label }
    Repeater {
        id: lines

        Label {
            required property string modelData

            width: 880
            wraps: true
            term: "Help/Advice/" + modelData
        }
    }
}
