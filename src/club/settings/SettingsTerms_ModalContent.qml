import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SettingsTerms_ModalContentBehaviour {
    modalHeader: header
    textField: words
    closeButton: panel.close

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 980
        height: 640

        ScrollView {
            anchors.fill: parent
            content: rules
            clip: true

            SceneItem {
                id: rules

                width: 928
                height: words.height

                Label { id: words; width: parent.width; height: implicitHeight; wraps: true; across: Label.Across.Top }
            }
        }
    }
    Label { id: header; x: panel.x + 26; y: panel.y; width: panel.width - 110; height: panel.headHeight - 5; font: Look.title; color: Look.clubInk }
}
