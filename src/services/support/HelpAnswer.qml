import QtQuick
import Zyk.Platform

// One question of the help page, and what there is to say.
Column {
    id: answer

    property string question
    property alias answers: lines.model

    spacing: 4

    Label { width: answer.width; term: "Help/Advice/" + answer.question; font: Look.heading }
    Repeater {
        id: lines

        Label {
            required property string modelData

            width: answer.width
            wraps: true
            term: "Help/Advice/" + modelData
            color: Look.quiet
        }
    }
}
