import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ReputationButtonBehaviour {
    id: badge

    implicitWidth: button.implicitWidth
    implicitHeight: Look.touch
    mainButton: button
    graphicsImage: picture

    MainButton {
        id: button

        implicitWidth: labelText.implicitWidth + 84
        height: parent.height
        kind: "quiet"

        Picture { id: picture; x: 14; y: (parent.height - height) / 2; width: 38; height: 38 }
    }
}
