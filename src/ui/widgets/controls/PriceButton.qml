import QtQuick
import Zyk.Platform
import Zyk.Ui

// A button that says what it costs, with the coin. Without other words the price stands alone.
MainButtonBehaviour {
    id: button

    property alias text: labelText.text
    property alias term: labelText.term
    readonly property alias price: labelTextCurrency
    property bool showAsCash: false

    implicitWidth: Math.max(150, words.width + 48)
    implicitHeight: 60
    opacity: isInteractable ? 1 : 0.45
    kind: showAsCash ? "plain" : "reward"
    labelTextCurrency: labelTextCurrency

    ButtonPlate {
        id: buttonGraphics

        button: button

        Row {
            id: words

            anchors.centerIn: parent
            height: parent.height
            opacity: button.isBusy ? 0 : 1
            spacing: labelText.text && labelTextCurrency.text ? 14 : 0

            Label { id: labelText; width: Math.min(implicitWidth, labelTextCurrency.text ? button.width * 0.5 : button.width - 24); height: parent.height; font: button.height > 66 ? Look.heading : Look.label; color: button.ink }
            Label { id: labelTextCurrency; height: parent.height; font: button.height > 66 ? Look.heading : Look.label; color: button.ink }
        }
        Label { anchors.centerIn: parent; visible: button.isBusy; font: Look.heading; color: button.ink; text: "…" }
    }
}
