import QtQuick
import Zyk.Platform
import Zyk.Ui

CurrencyCounterBehaviour {
    id: counter

    property alias icon: picture.sprite
    property bool isPremium: false
    property int slot

    width: 154
    height: 48
    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: counter.width
        height: counter.height

        Plate { anchors.fill: parent; radius: 14; color: Look.ink; edgeWidth: 2; edge: Qt.alpha(Look.rim, 0.55) }
        Picture { id: picture; x: -14; anchors.verticalCenter: parent.verticalCenter; width: 54; height: 54 }
        SceneItem {
            x: 44
            width: parent.width - 92
            height: parent.height

            Label {
                id: labelText; width: parent.width; height: parent.height; align: Label.Align.Center; font: Look.label
            }
        }
        Plate {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter; rightMargin: 5 }
            width: 38
            height: 38
            radius: 10
            color: counter.isPremium ? Look.reward : Look.raised
            opacity: counter.isInteractable ? 1 : 0.3

            Plate { anchors.centerIn: parent; width: 20; height: 6; radius: 2; color: Look.inkOn(parent.color) }
            Plate { anchors.centerIn: parent; width: 6; height: 20; radius: 2; color: Look.inkOn(parent.color) }
        }
        AlertBadge { slot: counter.slot; x: counter.width - 24; y: -8 }
    }
}
