import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

DemoPageBehaviour {
    UI_Page {
        id: row

        DemoSlide {
            objectName: "left"

            MainButton {
                objectName: "button"
                anchors.centerIn: parent
                text: "Left"
            }
        }
        DemoSlide {
            objectName: "middle"
            onlyRunOnShowOnce: false

            Label { anchors.centerIn: parent; text: "Middle"; font: Look.number }
        }
        DemoSlide {
            objectName: "right"

            Label { anchors.centerIn: parent; text: "Right"; font: Look.number }
        }
    }
}
