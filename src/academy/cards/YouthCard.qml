import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

YouthCardBehaviour {
    id: place

    property color light: Look.white

    priceText: price.words
    width: 270
    height: 370

    Glow { id: cardGlow; anchors { fill: parent; margins: -110 } colour: place.light; strength: 0.7 }
    PlayerCardController2D {
        id: playerCardContainer; x: (place.width - width) / 2; y: (place.height - height) / 2
        sellsBelow: true
    }
    Chip {
        id: price; x: (place.width - width) / 2; y: place.height + 34; height: 46
        colour: Look.ink; words.font: Look.heading
    }
    ButtonClickBehaviour {
        id: backside

        width: place.width
        height: place.height
        takesTaps: true

        Picture { anchors.fill: parent; sprite: "cards/back" }
    }
}
