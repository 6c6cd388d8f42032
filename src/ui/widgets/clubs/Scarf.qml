import QtQuick
import Zyk.Platform

// A fan's scarf in a club's two colours, with its name. It hangs a little between two hands.
Item {
    id: scarf

    property string text
    property color colour: Look.club
    property color second: Look.clubSecond
    // nobody could read the name
    readonly property bool isPlain: Math.hypot(colour.r - second.r, colour.g - second.g, colour.b - second.b) < 0.3
    readonly property color mark: isPlain ? Look.inkOn(colour) : second
    readonly property real sag: height * 0.14
    readonly property real band: height * 0.64

    implicitWidth: 460
    implicitHeight: 110

    // A strip of the band: from where to where, and how far down. The sum of two lines meets the bend in its middle.
    component Cloth: PathPicture {
        id: cloth

        property real from: 0
        property real to: 1
        property real down: 0
        property real thick: 1
        readonly property real middle: scarf.width * (from + to) / 2
        readonly property real startDip: 4 * scarf.sag * from * (1 - from) + scarf.band * down
        readonly property real endDip: 4 * scarf.sag * to * (1 - to) + scarf.band * down
        readonly property real bend: 2 * scarf.sag * (from + to - 2 * from * to) + scarf.band * down

        path: Path {
            startX: scarf.width * cloth.from
            startY: cloth.startDip

            PathQuad { x: scarf.width * cloth.to; y: cloth.endDip; controlX: cloth.middle; controlY: cloth.bend }
            PathLine { x: scarf.width * cloth.to; y: cloth.endDip + scarf.band * cloth.thick }
            PathQuad {
                x: scarf.width * cloth.from; y: cloth.startDip + scarf.band * cloth.thick
                controlX: cloth.middle; controlY: cloth.bend + scarf.band * cloth.thick
            }
        }
    }
    component End: Item {
        width: scarf.band * 0.62
        height: scarf.height * 0.94

        Repeater {
            model: 5

            Rectangle {
                required property int index

                x: 2 + index * (scarf.band * 0.62 - 6) / 4.6
                y: scarf.height * 0.94 - 6
                width: 5
                height: 14
                radius: 2
                color: index % 2 ? scarf.colour : scarf.mark
                border { width: 1; color: Look.ink }
            }
        }
        Rectangle {
            anchors.fill: parent; radius: 4; color: Qt.darker(scarf.colour, 1.35); border { width: 3; color: Look.ink }
        }
        Rectangle {
            x: 3; y: parent.height * 0.7; width: parent.width - 6; height: parent.height * 0.1
            color: Qt.darker(scarf.mark, 1.15)
        }
        Rectangle {
            x: 3; y: parent.height * 0.86; width: parent.width - 6; height: parent.height * 0.1
            color: Qt.darker(scarf.mark, 1.15)
        }
    }

    End { x: -width * 0.25; rotation: 5 }
    End { x: scarf.width - width * 0.75; rotation: -5 }
    Cloth { color: Look.ink; down: -0.05; thick: 1.1 }
    Cloth { color: scarf.colour }
    Cloth { color: scarf.mark; down: 0.07; thick: 0.09 }
    Cloth { color: scarf.mark; down: 0.84; thick: 0.09 }
    Cloth { color: scarf.mark; from: 0.03; to: 0.055 }
    Cloth { color: scarf.mark; from: 0.075; to: 0.1 }
    Cloth { color: scarf.mark; from: 0.9; to: 0.925 }
    Cloth { color: scarf.mark; from: 0.945; to: 0.97 }
    Cloth { color: Qt.alpha(Look.ink, 0.16); down: 0.55; thick: 0.45 }
    Cloth { color: Qt.alpha(Look.white, 0.2); thick: 0.05 }
    Label {
        x: scarf.width * 0.12
        y: scarf.sag * 0.8
        width: scarf.width * 0.76
        height: scarf.band
        align: Label.Align.Center
        font: Look.face(true, Math.max(Look.least, scarf.band * 0.56))
        color: scarf.mark
        isOutlined: scarf.mark.hslLightness > 0.3  // a dark name would only get fat
        text: scarf.text.toUpperCase()
    }
}
