import QtQuick
import Zyk.Platform
import Zyk.Stadium

StadiumChoiceCardBehaviour {
    id: card

    SceneItem {
        id: buttonGraphics

        width: card.width
        height: card.height
        scale: card.isPressed ? 0.97 : 1

        Plate { anchors.fill: parent; radius: Look.round; color: card.color }
        Rectangle { anchors { fill: picture; margins: -1 } color: Look.night }
        StadiumPicture {
            id: picture; x: 5; y: 5; width: parent.width - 10; height: parent.height - 62; fit: Picture.Fit.Cover
        }
        Label {
            id: labelText; x: 12; y: parent.height - 54; width: parent.width - 24; height: 50
            align: Label.Align.Center; font: Look.heading; color: card.ink
        }
    }
}
