import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

TourStopBehaviour {
    id: stop

    readonly property color colour: ({win: Look.go, draw: Look.plain, loss: Look.danger})[outcome] || Look.raised

    score: chip.words
    width: 108
    height: 160

    Plate { x: 4; width: 100; height: 100; radius: 50; color: stop.colour; edge: Look.ink; edgeWidth: 3 }
    Plate { x: 13; y: 9; width: 82; height: 82; radius: 41; color: stop.outcome ? Look.panel : Look.night }
    ShirtPicture { id: shirt; x: 17; y: 13; width: 74; height: 74 }
    Chip { id: chip; visible: text !== ""; x: (stop.width - width) / 2; y: 84; colour: stop.colour }
    Label {
        id: points; y: 120; width: stop.width; height: 30
        align: Label.Align.Center; font: Look.label; color: Look.reward; isOutlined: true
    }
}
