import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

// The team's gain, line by line, on the pitch.
Item {
    id: field

    property bool isLow: false  // a strip, without the pitch

    readonly property alias totalHolder: totalHolder
    readonly property alias totalLabel: total
    readonly property alias flare: flare
    readonly property alias squadValueHolder: value
    readonly property alias squadValueLabel: valueLabel
    readonly property alias goalkeeping: goalkeeping
    readonly property alias defence: defence
    readonly property alias midfield: midfield
    readonly property alias attack: attack

    component LineGain: QualityBubble {
        property point place  // on the pitch, in shares of it
        property int column   // in the strip

        x: field.isLow ? 200 + (column + 0.5) * (field.width - 200) / 4 - width / 2 : field.width * place.x - width / 2
        y: field.isLow ? 27 : field.height * place.y - 36
    }

    Glow {
        visible: !field.isLow; x: -60; y: -60; width: parent.width + 120; height: parent.height + 100
        colour: Look.go; strength: 0.25
    }
    Picture {
        visible: !field.isLow; y: 70; width: field.width; height: field.height - 70
        sprite: "backgrounds/pitch"; fit: Picture.Fit.Stretch
    }
    Picture {
        id: flare; active: false; x: totalHolder.width / 2 - 120; y: -84; width: 240; height: 240
        sprite: "effects/rays"
    }
    SceneItem {
        id: totalHolder

        y: field.isLow ? value.visible ? 0 : 39 : -10
        width: field.isLow ? 200 : value.visible ? 270 : field.width
        height: 82

        Label {
            id: total; anchors.fill: parent
            align: value.visible ? Label.Align.Left : Label.Align.Center; font: Look.face(true, field.isLow ? 54 : 72)
            isOutlined: true
        }
    }
    SceneItem {
        id: value

        x: field.isLow ? 0 : field.width - width
        y: field.isLow ? 88 : 0
        width: 188
        height: 66

        Plate { anchors.fill: parent; radius: 14; color: Look.ink; edge: Look.reward; edgeWidth: 3 }
        Label {
            y: 5; x: 8; width: parent.width - 16; height: 24
            align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Clubs/squad_value"
        }
        Label {
            id: valueLabel; x: 8; y: 27; width: parent.width - 16; height: 34
            align: Label.Align.Center; font: Look.heading; color: Look.reward
        }
    }
    LineGain {
        id: attack; place: Qt.point(0.5, 0.26); column: 3; colour: Look.qualities[1]; term: "Players/Quality/Attack"
    }
    LineGain {
        id: midfield
        place: Qt.point(0.27, 0.45); column: 2; colour: Look.qualities[2]; term: "Players/Quality/Midfield"
    }
    LineGain {
        id: defence; place: Qt.point(0.73, 0.58); column: 1; colour: Look.qualities[3]; term: "Players/Quality/Defense"
    }
    LineGain {
        id: goalkeeping
        place: Qt.point(0.5, 0.8); column: 0; colour: Look.qualities[4]; term: "Players/Quality/Goalkeeper"
    }
}
