import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsStyleBehaviour {
    id: picker

    Picture {
        id: image_Attack; x: (parent.width - width) / 2; width: Math.min(parent.width - 150, height * 1.185)
        height: parent.height - 76
    }
    IconButton { id: button_Left; y: image_Attack.height / 2 - 32; width: 64; height: 64; sign: "icons/back" }
    IconButton {
        id: button_Right; x: parent.width - width; y: button_Left.y; width: 64; height: 64; sign: "icons/singleArrow"
    }
    Label {
        id: text_Style; y: image_Attack.height + 4; width: parent.width; height: 44
        align: Label.Align.Center; font: Look.title
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        spacing: 10

        Repeater {
            model: 6

            Plate {
                required property int index; width: 14; height: 14; radius: 7
                color: index + 1 === picker.style ? Look.white : Look.night
            }
        }
    }
}
