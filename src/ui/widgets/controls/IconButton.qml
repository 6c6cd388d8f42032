import QtQuick
import Zyk.Platform
import Zyk.Ui

// A square with a sign: back, close, menu, help. A small one still takes the finger on 56 units.
MainButtonBehaviour {
    id: button

    property alias sign: picture.sprite
    property real signSize: 28  // a coloured one needs more
    property real plateWidth: width
    property real plateHeight: height
    default property alias extras: extras.data

    width: Look.touch
    height: Look.touch
    opacity: isInteractable ? 1 : 0.4
    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: button
        x: (button.width - width) / 2
        y: (button.height - height) / 2
        width: button.plateWidth
        height: button.plateHeight

        Picture {
            id: picture; anchors.centerIn: parent; width: Math.min(button.signSize, parent.height * 0.7); height: width
            tint: button.ink
        }
        Label { id: labelText; anchors.centerIn: parent; font: Look.label; color: button.ink }
    }
    SceneItem { id: extras; width: button.width; height: button.height }
}
