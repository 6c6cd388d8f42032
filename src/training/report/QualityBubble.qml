import QtQuick
import Zyk.Platform
import Zyk.Training

QualityBubbleBehaviour {
    id: bubble

    property color colour
    property alias term: name.term

    width: 150
    height: 106

    Plate { x: 28; width: 94; height: 94; radius: 47; color: Look.ink }
    Plate {
        x: 33; y: 5; width: 84; height: 84
        radius: 42; color: Qt.lighter(bubble.colour, 1.2); low: Qt.darker(bubble.colour, 1.25)
    }
    Label {
        id: gainLabel; x: 33; y: 5; width: 84; height: 84; align: Label.Align.Center; font: Look.title; isOutlined: true
    }
    Plate { x: name.x - 10; y: name.y; width: name.width + 20; height: name.height; radius: 9; color: Look.ink }
    Label { id: name; x: (parent.width - width) / 2; y: 78; height: 28; font: Look.tag }
}
