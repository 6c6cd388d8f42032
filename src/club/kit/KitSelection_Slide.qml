import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

KitSelection_SlideBehaviour {
    PageRoom {
        Waiting {
            id: waiting

            anchors.fill: parent
            hasPlate: true
            picture: "icons/squad"

            KitSelector {
                id: kitSelector

                anchors.fill: parent

                MainButton { id: cancel; width: 190; height: 80; kind: "quiet"; term: "Misc/Buttons/Cancel" }
                MainButton {
                    id: confirm; x: 190 + Look.gap; width: parent.width - x; height: 80
                    kind: "go"; pulses: true; term: "Clubs/Wear it"
                }
            }
            SceneItem {
                id: error

                active: false
                x: 10
                width: kitSelector.width - kitSelector.sideWidth - 40
                height: 92

                Plate { anchors.fill: parent; radius: 14; color: Look.white }
                Label {
                    anchors { fill: parent; margins: 12 }
                    align: Label.Align.Center; wraps: true; color: Look.ink
                    term: "Clubs/Shirt color1 is too close to the main color"
                }
            }
        }
    }
}
