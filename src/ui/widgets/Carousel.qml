import QtQuick
import Zyk.Ui

CarouselBehaviour {
    id: carousel

    width: 520
    height: 66
    button_Left: button_Left
    button_Right: button_Right

    MainButton { id: button_Left; width: 66; height: 66; icon: "icons/back"; buttonColor: ButtonColor.Blue }
    Row {
        anchors.centerIn: parent
        spacing: 14

        Repeater {
            model: carousel.count > 1 ? carousel.count : 0

            Rectangle {
                required property int index

                width: 18
                height: 18
                radius: 9
                color: index === carousel.activeDot ? ColorSwatches.BGWhite : ColorSwatches.BGDarkZebraLightOverlay
            }
        }
    }
    MainButton { id: button_Right; x: carousel.width - 66; width: 66; height: 66; icon: "icons/singleArrow"; buttonColor: ButtonColor.Blue }
}
