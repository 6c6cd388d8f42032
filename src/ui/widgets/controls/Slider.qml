import QtQuick
import Zyk.Platform

SliderBehaviour {
    id: slider

    width: 420
    height: 64

    Plate { anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: 16; radius: 8; color: Look.ink }
    Plate {
        anchors.verticalCenter: parent.verticalCenter; width: knob.x + knob.width / 2; height: 16
        radius: 8; color: Look.plain
    }
    Plate {
        id: knob

        x: slider.share * (slider.width - width)
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        radius: 22
        color: Look.white
        edge: Look.plain
        edgeWidth: 4
    }
}
