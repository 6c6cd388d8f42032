import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ColorPickerPanelBehaviour {
    id: panel

    readonly property real side: 430  // of the kit's part

    width: 1040
    height: 560

    Item {
        width: panel.side
        height: panel.height
        clip: true

        Rectangle { anchors.fill: parent; color: Look.night }
        Glow { x: -60; width: 550; height: 600; colour: picker.color; strength: 0.7 }
        PlayerModel { id: model; x: -50; y: 10; width: 530; height: 530 }
    }
    ColorPicker { id: picker; x: panel.side + 26; y: 24; width: panel.width - x - 26; height: panel.height - 146 }
    MainButton {
        id: select; x: picker.x; y: panel.height - height - 22; width: picker.width; height: 74
        kind: "go"; pulses: true; term: "Clubs/Take this colour"
    }
}
