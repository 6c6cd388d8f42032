import QtQuick
import Zyk.Platform
import Zyk.Ui

// One of Tabs.
MainButtonBehaviour {
    id: tab

    property alias text: labelText.text
    property alias term: labelText.term
    property alias news: badge.count

    opacity: isInteractable ? 1 : 0.45

    SceneItem {
        id: buttonGraphics

        width: tab.width
        height: tab.height

        Label {
            id: labelText

            x: 8
            width: parent.width - 16 - (badge.visible ? 16 : 0)
            height: parent.height
            align: Label.Align.Center
            font: Look.label
            color: tab.buttonColor === ButtonColor.White ? Look.ink : Look.quiet
        }
        Badge { id: badge; count: 0; x: parent.width - width + 8; y: -12 }
    }
}
