import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ColorPicker_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1040
        height: 640

        Label { id: title; y: -92; width: 700; height: 67; font: Look.title; color: Look.clubInk }
        Item {
            x: -26
            y: -20
            width: 430
            height: parent.height + 46
            clip: true

            Rectangle { anchors.fill: parent; color: Look.night }
            Glow { x: -60; width: 550; height: 600; colour: picker.color; strength: 0.7 }
            PlayerModel { id: model; x: -50; y: 10; width: 530; height: 530 }
        }
        ColorPicker { id: picker; x: 430; y: 4; width: parent.width - x; height: parent.height - 100 }
        MainButton { id: select; x: 430; y: parent.height - height + 4; width: parent.width - x; height: 74; kind: "go"; pulses: true; term: "Clubs/Take this colour" }
    }
}
