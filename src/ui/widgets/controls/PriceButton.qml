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
    property bool isStacked: false  // the price below the words, where there is no room beside them
    readonly property font type: height > 66 && !isStacked ? Look.heading : Look.label

    implicitWidth: Math.max(150, words.width + 48)
    implicitHeight: 60
    opacity: isInteractable ? 1 : 0.45
    kind: showAsCash ? "plain" : "reward"
    labelTextCurrency: labelTextCurrency

    ButtonPlate {
        id: buttonGraphics

        button: button

        Grid {
            id: words

            readonly property real lineHeight: button.isStacked ? parent.height * 0.42 : parent.height

            anchors.centerIn: parent
            scale: Math.min(1, (button.width - 24) / width)  // exact sums are long
            columns: button.isStacked ? 1 : 2
            horizontalItemAlignment: Grid.AlignHCenter
            opacity: button.isBusy ? 0 : 1
            columnSpacing: labelText.text && labelTextCurrency.text ? 14 : 0

            Label {
                id: labelText
                width: Math.min(implicitWidth,
                                labelTextCurrency.text && !button.isStacked ? button.width * 0.5 : button.width - 24)
                height: words.lineHeight; font: button.type; color: button.ink
            }
            Label { id: labelTextCurrency; height: words.lineHeight; font: button.type; color: button.ink }
        }
        Label { anchors.centerIn: parent; visible: button.isBusy; font: Look.heading; color: button.ink; text: "…" }
    }
}
