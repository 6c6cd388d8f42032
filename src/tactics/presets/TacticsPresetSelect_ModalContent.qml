import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsPresetSelect_ModalContentBehaviour {
    ModalPanel {
        anchors.centerIn: parent
        width: 1160
        height: 650
        titleTerm: "Matches/Preset/Set lineup"
        buttons: [MainButton {
            id: applyButton; width: 300; height: 68; kind: "go"; pulses: true; term: "Matches/Preset/Apply tactics"
        }]

        Grid { id: formations; columns: 4; spacing: 12 }
        Column { id: lineUps; anchors.right: parent.right; spacing: 12 }
        Label { id: text_error; y: parent.height; width: 390; height: 94; wraps: true; color: Look.reward }
    }
}
