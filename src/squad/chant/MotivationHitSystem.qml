import QtQuick
import Zyk.Platform
import Zyk.Squad

MotivationHitSystemBehaviour {
    id: chant

    width: 1280
    height: 720

    Rectangle { anchors.fill: parent; color: Look.night }
    Plate { x: (chant.width - width) / 2; y: 24; width: 860; height: 84; radius: Look.round; color: Look.paper }
    Label {
        id: songText; x: (chant.width - width) / 2; y: 24; width: 820; height: 84
        align: Label.Align.Center; font: Look.title; color: Look.ink
    }
    Row {
        id: hitBoxBalls

        x: (chant.width - width) / 2
        y: 130
        spacing: Look.gap

        Repeater {
            model: 6

            MotivationNoteBalls {
                id: lane

                width: 130
                height: chant.height - 150

                Plate { anchors.fill: parent; radius: Look.round; color: Look.panel; low: Look.raised }
                Rectangle {
                    y: chant.zoneBegins * (lane.height - 90); width: lane.width
                    height: (chant.zoneEnds - chant.zoneBegins) * (lane.height - 90) + 90
                    color: Look.go; opacity: 0.4
                }
                Picture {
                    x: (lane.width - width) / 2; y: lane.way * (lane.height - 90); width: 90; height: 90
                    rotation: lane.way * 900
                    sprite: "icons/ball"
                }
            }
        }
    }
}
