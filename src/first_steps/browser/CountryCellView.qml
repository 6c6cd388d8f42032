import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

CountryCellViewBehaviour {
    id: cell

    height: 66

    Plate {
        width: parent.width; height: parent.height - 6
        radius: 12; color: cell.isChosen ? Look.white : Look.raised; scale: cell.isPressed ? 0.97 : 1
    }
    Item {
        width: parent.width
        height: parent.height - 6
        clip: true

        ActivateSwoosh {
            id: swooshEffect; x: (cell.width - width) / 2; width: 120; height: parent.height
            Picture { anchors.fill: parent; sprite: "effects/glow"; tint: Look.go; fit: Picture.Fit.Stretch }
        }
    }
    Picture { id: countryFlag; x: 12; y: (parent.height - 6 - height) / 2; width: 50; height: 50 }
    Label {
        id: countryName; x: 74; width: parent.width - x - 10; height: parent.height - 6
        font: Look.label; color: cell.isChosen ? Look.ink : Look.white
    }
}
