import QtQuick
import Zyk.Platform
import Zyk.Ui

MainButtonBehaviour {
    id: button

    property alias text: label.text
    property alias term: label.term
    property alias fontSize: label.fontSize
    property string icon

    width: 240
    height: 76
    opacity: isInteractable ? 1 : 0.45
    buttonGraphics: plate
    labelText: label

    SceneItem {
        id: plate

        width: button.width
        height: button.height

        Rectangle {
            anchors.fill: parent
            radius: 14
            color: button.face.edge
        }
        Rectangle {
            anchors.fill: parent
            anchors.bottomMargin: 6
            radius: 14
            gradient: Gradient {
                GradientStop { position: 0; color: button.face.top }
                GradientStop { position: 1; color: button.face.bottom }
            }
        }
        Rectangle {
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 3 }
            height: parent.height * 0.36
            radius: 11
            color: "white"
            opacity: 0.14
        }
        Picture {
            id: sign

            visible: button.icon !== ""
            sprite: button.icon
            tint: button.face.text
            width: visible ? button.height * 0.46 : 0
            height: width
            anchors { left: parent.left; leftMargin: 18; verticalCenter: parent.verticalCenter; verticalCenterOffset: -3 }
        }
        Label {
            id: label

            anchors { fill: parent; leftMargin: button.icon ? sign.width + 26 : 16; rightMargin: 16; bottomMargin: 6 }
            align: Label.Align.Center
            isTitle: true
            fontSize: 30
            smallestFontSize: 16
            color: button.face.text
        }
    }
}
