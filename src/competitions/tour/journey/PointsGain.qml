import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

PointsGainBehaviour {
    id: gain

    active: false

    SceneItem {
        id: banner

        width: gain.width
        height: 120

        Slant { anchors.fill: parent; colour: Look.reward }
        Label {
            id: words; x: 50; width: banner.width - 100; height: banner.height
            align: Label.Align.Center; wraps: true; font: Look.title; color: Look.ink
        }
    }
    Label { id: flyingGain; active: false; font: Look.number; color: Look.reward; isOutlined: true }
}
