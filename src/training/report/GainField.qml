import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

// The team's gain, line by line, on the pitch.
Item {
    id: field

    readonly property alias totalHolder: totalHolder
    readonly property alias totalLabel: total
    readonly property alias flare: flare
    readonly property alias squadValueHolder: value
    readonly property alias squadValueLabel: valueLabel
    readonly property alias goalkeeping: goalkeeping
    readonly property alias defence: defence
    readonly property alias midfield: midfield
    readonly property alias attack: attack

    Glow { x: -60; y: -60; width: parent.width + 120; height: parent.height + 100; colour: Look.go; strength: 0.25 }
    Picture { y: 70; width: field.width; height: field.height - 70; sprite: "backgrounds/pitch"; fit: Picture.Fit.Stretch }
    Picture { id: flare; active: false; x: totalHolder.width / 2 - 120; y: -84; width: 240; height: 240; sprite: "effects/rays" }
    SceneItem {
        id: totalHolder

        y: -10
        width: value.visible ? 270 : field.width
        height: 82

        Label { id: total; anchors.fill: parent; align: value.visible ? Label.Align.Left : Label.Align.Center; font: Look.face(true, 72); isOutlined: true }
    }
    SceneItem {
        id: value

        x: field.width - width
        width: 188
        height: 66

        Plate { anchors.fill: parent; radius: 14; color: Look.ink; edge: Look.reward; edgeWidth: 3 }
        Label { y: 5; x: 8; width: parent.width - 16; height: 24; align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Clubs/squad_value" }
        Label { id: valueLabel; x: 8; y: 27; width: parent.width - 16; height: 34; align: Label.Align.Center; font: Look.heading; color: Look.reward }
    }
    QualityBubble { id: attack; x: field.width * 0.5 - width / 2; y: field.height * 0.26 - 36; colour: Look.qualities[1]; term: "Players/Quality/Attack" }
    QualityBubble { id: midfield; x: field.width * 0.27 - width / 2; y: field.height * 0.45 - 36; colour: Look.qualities[2]; term: "Players/Quality/Midfield" }
    QualityBubble { id: defence; x: field.width * 0.73 - width / 2; y: field.height * 0.58 - 36; colour: Look.qualities[3]; term: "Players/Quality/Defense" }
    QualityBubble { id: goalkeeping; x: field.width * 0.5 - width / 2; y: field.height * 0.8 - 36; colour: Look.qualities[4]; term: "Players/Quality/Goalkeeper" }
}
