import QtQuick
import Zyk.Platform
import Zyk.Ui

// Leads to the competition, and says how far it has come.
MainButtonBehaviour {
    id: button

    readonly property alias stage: stage

    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: button

        Label {
            id: labelText; x: 8; y: stage.text ? 5 : 0; width: button.width - 16
            height: stage.text ? 32 : parent.height
            align: Label.Align.Center; font: Look.label
        }
        Label {
            id: stage; x: 8; y: 34; width: button.width - 16; height: 27; align: Label.Align.Center; font: Look.note
        }
    }
}
