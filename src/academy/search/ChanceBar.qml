import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Ui

ChanceBarBehaviour {
    id: bar

    property alias term: words.term
    property color colour: Look.go
    readonly property bool isRaised: raisedChance > chance

    height: 96

    component Filling: Plate {
        property real share

        x: 3
        y: 61
        width: Math.max(0, (bar.width - 6) * Math.min(100, share) / 100)
        height: 24
        radius: 8

        Behavior on width { NumberAnimation { duration: Look.quick } }
    }

    Label { id: words; width: parent.width - 130; height: 52; wraps: true }
    Label {
        x: parent.width - width; height: 52
        font: Look.number; color: bar.isRaised ? Look.reward : Look.white
        text: Figures.perCent(Math.round(bar.raisedChance))
    }
    Plate { y: 58; width: parent.width; height: 30; radius: 10; color: Look.ink }
    Filling { visible: bar.isRaised; share: bar.raisedChance; color: Look.reward }
    Filling { share: bar.chance; color: Qt.lighter(bar.colour, 1.2); low: Qt.darker(bar.colour, 1.2) }
}
