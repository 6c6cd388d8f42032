import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

TeamSelectScrollerControllerBehaviour {
    id: browser

    Item {
        width: 268
        height: parent.height

        Panel {
            id: countryPanel

            width: parent.width
            height: parent.height
            inset: 14
            term: "Clubs/Country"

            Scroller { id: countries; width: parent.width; height: parent.height + 14 }
        }
    }
    Item {
        x: 268 + Look.gap
        width: parent.width - x
        height: parent.height

        Panel {
            id: clubPanel

            width: parent.width
            height: parent.height
            inset: 14

            Label {
                id: clubsTitle; y: -8; width: parent.width - 60; height: 44
                font: Look.heading; term: "Clubs/Most supported"
            }
            SceneItem {
                id: theGlow; active: false; x: chosenFlag.x; y: chosenFlag.y; width: 48; height: 48
                Glow { anchors { fill: parent; margins: -34 } colour: Look.go; strength: 0.9 }
            }
            Picture { id: chosenFlag; x: parent.width - width; y: -10; width: 48; height: 48 }
            Scroller { id: clubs; y: 40; width: parent.width; height: parent.height - 26 }
        }
    }
}
