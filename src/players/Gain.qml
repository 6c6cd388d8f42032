import QtQuick
import Zyk.Platform

// What a training has just added: a small green figure at the corner of what grew, with a light that turns behind it.
Plate {
    id: gain

    property int value: 0
    property int shown: 0  // stays while the figure shrinks

    property bool flares: true  // not in lists, whose rows come and go

    onValueChanged: {
        if (value > 0) shown = value
        flare.active = false  // it flares anew each time
        flare.active = flares && value > 0
    }

    width: 44
    height: 30
    radius: 9
    color: Look.go
    edge: Look.ink
    edgeWidth: 2
    scale: value > 0 ? 1 : 0

    Behavior on scale { NumberAnimation { duration: Look.calm; easing.type: Easing.OutBack } }

    Loader {
        id: flare

        z: -1
        anchors.centerIn: parent
        active: false
        sourceComponent: Picture {
            width: 110
            height: 110
            sprite: "effects/ray"
            tint: Look.go

            NumberAnimation on rotation { to: 540; duration: Look.count }
            SequentialAnimation on opacity {
                NumberAnimation { from: 0; to: 1; duration: 400; easing.type: Easing.InSine }
                NumberAnimation { to: 0; duration: 200; easing.type: Easing.InSine }
            }
        }
    }
    Label { anchors.fill: parent; align: Label.Align.Center; font: Look.tag; color: Look.ink; text: "+" + gain.shown }
}
