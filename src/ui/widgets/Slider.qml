import QtQuick
import Zyk.Platform

SliderBehaviour {
    id: slider

    width: 420
    height: 64

    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: 14
        radius: 7
        color: "#80000f12"
        border { color: "#2c6f70"; width: 1 }
    }
    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: knob.x + knob.width / 2
        height: 14
        radius: 7
        color: "#5bd13b"
    }
    Rectangle {
        id: knob

        x: slider.share * (slider.width - width)
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        radius: 22
        color: "white"
        border { color: "#3aa82c"; width: 4 }
    }
}
