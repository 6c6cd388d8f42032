import QtQuick
import Zyk.Platform
import Zyk.Ui

CarouselBehaviour {
    id: carousel

    width: 520
    height: 60

    IconButton { id: button_Left; height: carousel.height; sign: "icons/back" }
    Row {
        anchors.centerIn: parent
        spacing: 14

        Repeater {
            model: carousel.count > 1 ? carousel.count : 0

            Plate {
                required property int index

                width: 16
                height: 16
                radius: 8
                color: index === carousel.activeDot ? Look.white : Look.raised
            }
        }
    }
    IconButton { id: button_Right; x: carousel.width - width; height: carousel.height; sign: "icons/singleArrow" }
}
