import QtQuick
import Zyk.Settings
import Zyk.Platform
import Zyk.Ui

SettingsTerms_ModalContentBehaviour {
    id: modal

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 980
        height: 640
        titleTerm: modal.titleTerm

        ScrollView {
            anchors.fill: parent
            content: rules
            clip: true

            SceneItem {
                id: rules

                width: 928
                height: textField.height

                Label {
                    id: textField; width: parent.width; height: implicitHeight; wraps: true; across: Label.Across.Top
                }
            }
        }
    }
}
