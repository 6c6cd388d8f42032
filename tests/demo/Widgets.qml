import QtQuick
import Zyk.Platform
import Zyk.Ui

// One of each widget, to copy from: zyk_picture --template Widgets
SceneItem {
    width: 1280
    height: 720

    Rectangle { anchors.fill: parent; color: Look.night }
    Row {
        y: 560
        spacing: 8

        Repeater {
            model: ["ink", "night", "panel", "raised", "rim", "white", "quiet", "go", "reward", "plain", "danger", "own", "club"]

            Rectangle {
                required property string modelData

                width: 88
                height: 54
                radius: 10
                color: Look[modelData]
                border { width: 2; color: Look.rim }

                Label { anchors { fill: parent; margins: 4 } align: Label.Align.Center; font: Look.note; color: Look.inkOn(parent.color); text: parent.modelData }
            }
        }
    }
    Row {
        y: 630
        spacing: 22

        Label { height: 62; font: Look.number; text: "number" }
        Label { height: 62; font: Look.title; text: "title" }
        Label { height: 62; font: Look.heading; text: "heading" }
        Label { height: 62; font: Look.label; text: "label" }
        Label { height: 62; font: Look.body; text: "body for sentences" }
        Label { height: 62; font: Look.note; color: Look.quiet; text: "note for second lines" }
        Label { height: 62; font: Look.tag; color: Look.qualities[2]; text: "tag" }
        Rectangle { width: 30; height: 30; color: Look.skill(120) }
        Rectangle { width: 30; height: 30; color: Look.clubDeep }
    }
}
