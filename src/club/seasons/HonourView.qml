import Zyk.Club
import Zyk.Platform

// What a season brought in one competition.
HonourViewBehaviour {
    id: honour

    property string trophy

    Picture {
        visible: honour.kind > 0
        x: (honour.width - width) / 2
        y: (honour.height - height) / 2
        width: honour.kind === 1 ? 58 : 48
        height: width
        sprite: honour.kind === 1 ? honour.trophy : honour.kind === 2 ? "trophies/second" : "trophies/third"
    }
    Label {
        width: honour.width; height: honour.height; align: Label.Align.Center; font: Look.label; text: honour.words
    }
}
