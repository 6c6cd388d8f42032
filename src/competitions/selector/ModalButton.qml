import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

ModalButtonBehaviour {
    id: choice

    property bool isChosen: false

    implicitWidth: isDivision ? 400 : 62
    implicitHeight: 62

    MainButton {
        id: button; anchors.fill: parent
        besides: choice.isDivision ? 52 : 0; buttonColor: choice.isChosen ? ButtonColor.White : ButtonColor.Black
    }
    Picture { id: badge; visible: choice.isDivision; x: 10; y: 6; width: 48; height: 48 }
    Chip { visible: choice.isDivision; x: choice.width - width - 12; y: 13; colour: Look.ink; text: level.text }
    Label { id: level; visible: false }
}
