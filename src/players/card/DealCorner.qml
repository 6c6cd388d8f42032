import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

DealCornerBehaviour {
    id: corner

    price: button.price
    width: 560
    height: 76

    PriceButton { id: button; x: corner.width - width; width: 300; height: 76; isFinal: true }
    SceneItem {
        id: timer

        readonly property real most: button.x - 70  // wide; what is longer has two lines
        readonly property bool isLong: timeLeft.implicitWidth > most

        x: button.x - width - 16
        y: before.text || gain.text ? 0 : (corner.height - height) / 2
        width: timeLeft.width + 54
        height: isLong ? 64 : 36

        Plate { anchors.fill: parent; radius: 10; color: Look.ink }
        Picture { x: 10; y: (parent.height - height) / 2; width: 24; height: 24; sprite: "icons/clock" }
        Countdown {
            id: timeLeft; x: 42; width: Math.min(implicitWidth, timer.most); height: parent.height
            wraps: timer.isLong; font: Look.tag; onZero: ""
        }
    }
    Label {
        id: before

        x: button.x - width - 24
        y: 40
        height: 34
        font: Look.heading
        color: Look.quiet

        Plate {
            visible: before.text !== ""; x: -6; y: 16; width: before.width + 12; height: 3
            color: Look.danger; rotation: -8
        }
    }
    Label { id: gain; x: button.x - width - 20; y: 40; height: 34; font: Look.heading }
    Picture {
        id: pointer

        x: corner.width - 70
        width: 84
        height: 84
        sprite: "icons/handPointer"

        SequentialAnimation on y {
            running: pointer.visible
            loops: Look.calls

            NumberAnimation { from: 44; to: 24; duration: 600; easing.type: Easing.InOutSine }
            NumberAnimation { from: 24; to: 44; duration: 600; easing.type: Easing.InOutSine }
        }
    }
}
