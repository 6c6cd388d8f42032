import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

DemoPageBehaviour {
    row: slides

    UI_Page {
        id: slides

        DemoSlide {
            objectName: "left"
            width: 1280
            height: 720

            MainButton {
                objectName: "button"
                anchors.centerIn: parent
                text: "Left"
            }
        }
        DemoSlide {
            objectName: "middle"
            onlyRunOnShowOnce: false
            width: 1280
            height: 720

            Label { anchors.centerIn: parent; isTitle: true; fontSize: 90; text: "Middle" }
        }
        DemoSlide {
            objectName: "right"
            width: 1280
            height: 720

            Label { anchors.centerIn: parent; isTitle: true; fontSize: 90; text: "Right" }
        }
    }
}
