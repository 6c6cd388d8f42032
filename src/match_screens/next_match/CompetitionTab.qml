import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

CompetitionTabBehaviour {
    id: tab

    property alias icon: sign.sprite
    readonly property bool isChosen: buttonColor === ButtonColor.White
    readonly property bool isLit: isSpecial && !isChosen

    opacity: isInteractable ? 1 : 0.45

    SceneItem {
        id: buttonGraphics

        width: tab.width
        height: tab.height

        Plate {
            visible: tab.isLit; anchors.fill: parent; radius: 11; color: Look.reward; low: Qt.darker(Look.reward, 1.2)
        }
        Picture {
            id: sign; x: 14; anchors.verticalCenter: parent.verticalCenter; width: 46; height: 46
            opacity: tab.isOpen || tab.isChosen ? 1 : 0.45
        }
        Label {
            id: labelText

            x: 72
            y: status.text ? 4 : 0
            width: parent.width - 80
            height: status.text ? 34 : parent.height
            font: Look.label
            color: tab.isChosen || tab.isLit ? Look.ink : tab.isOpen ? Look.white : Look.quiet
        }
        Label {
            id: status; x: 72; y: 36; width: parent.width - 80; height: 27
            font: Look.note; color: tab.isLit ? Look.ink : tab.isChosen ? Look.raised : Look.quiet
        }
        Badge { count: tab.news; x: parent.width - width + 8; y: -12 }
    }
}
