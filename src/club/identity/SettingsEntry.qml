import QtQuick
import Zyk.Platform
import Zyk.Ui

// Something that can be changed: what it is, how it is now, and a pencil.
MainButtonBehaviour {
    id: entry

    property alias term: labelText.term
    property bool isEven: false
    readonly property alias note: labelText
    readonly property alias value: value
    readonly property alias price: price

    implicitHeight: 96
    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: entry.width
        height: entry.height

        ListRow {
            anchors.fill: parent
            isEven: entry.isEven
            isPressed: entry.isPressed

            Label {
                id: labelText; y: entry.height / 2 - 36; width: entry.width - 110; height: 27
                font: Look.note; color: Look.quiet
            }
            Label {
                id: value; y: entry.height / 2 - 11; width: entry.width - 100 - price.width; height: 38
                font: Look.heading
            }
            Label { id: price; x: entry.width - 100 - width; y: entry.height / 2 - 19; height: 34; font: Look.label }
            Picture { x: entry.width - 86; y: entry.height / 2 - 26; width: 48; height: 48; sprite: "icons/pencil" }
        }
    }
}
