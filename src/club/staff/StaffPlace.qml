import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

StaffPlaceBehaviour {
    id: place

    labelText: countdown

    SceneItem {
        id: buttonGraphics

        width: place.width
        height: place.height
        scale: place.isPressed ? 0.96 : 1

        Plate {
            y: 26; width: parent.width; height: parent.height - 26
            radius: 14; color: place.isChosen ? Look.white : place.isHired ? Look.rim : Look.ink
        }
        Plate {
            x: place.isChosen ? 4 : 0
            y: 29
            width: parent.width - 2 * x
            height: parent.height - 29 - x
            radius: place.isChosen ? 11 : 14
            color: place.isChosen ? Qt.lighter(Look.club, 1.15) : place.isHired ? Look.raised : Look.night
            low: place.isChosen ? Qt.darker(Look.club, 1.5) : place.isHired ? Look.panel : Look.night
        }
        Item {
            x: 4
            width: parent.width - 8
            height: parent.height - 34
            clip: true

            Picture { id: face; visible: place.isHired; x: (parent.width - width) / 2; y: 4; width: 116; height: 116 }
        }
        Picture {
            visible: !place.isHired; x: (parent.width - width) / 2; y: place.waits ? 32 : 72; width: 48; height: 48
            sprite: place.waits ? "icons/clock" : "icons/lock"
        }
        Label {
            id: whatComes; visible: countdown.visible; x: 4; y: 78; width: parent.width - 8; height: 58
            align: Label.Align.Center; wraps: true; font: Look.tag; color: Look.quiet
        }
        Countdown {
            id: countdown; visible: place.waits && !place.isHired; x: 4; y: 134; width: parent.width - 8; height: 30
            align: Label.Align.Center; font: Look.label
        }
        Plate {
            visible: place.isHired; x: 9; y: parent.height - 34; width: parent.width - 18; height: 26
            radius: 8; color: Look.ink
        }
        Row {
            visible: place.isHired
            x: 15
            y: parent.height - 28
            spacing: 3

            Repeater {
                model: 7

                Plate {
                    required property int index; width: (place.width - 48) / 7; height: 14; radius: 4
                    color: index < place.level ? Look.reward : Look.raised
                }
            }
        }
        Item {
            y: 26
            width: parent.width
            height: parent.height - 26
            clip: true

            SceneItem {
                id: light; active: false; width: 90; height: parent.height

                Slant { anchors.fill: parent; colour: Look.white; opacity: 0.45 }
            }
        }
    }
}
