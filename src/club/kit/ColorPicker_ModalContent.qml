import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ColorPicker_ModalContentBehaviour {
    ModalPanel {
        anchors.centerIn: parent
        width: 1040
        height: 640

        Label { id: title; y: -92; width: 700; height: 67; font: Look.title; color: Look.clubInk }
        ColorPickerPanel { id: panel; x: -26; y: -20; width: parent.width + 52; height: parent.height + 46 }
    }
}
