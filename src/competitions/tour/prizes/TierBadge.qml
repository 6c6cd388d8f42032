import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

TierBadgeBehaviour {
    id: tier

    readonly property real size: isChosen ? 132 : 88

    height: 170

    Glow {
        visible: tier.isChosen; anchors.centerIn: badge; width: 250; height: 250; colour: Look.reward; strength: 0.7
    }
    Picture {
        id: badge; x: (tier.width - width) / 2; y: 66 - height / 2; width: tier.size; height: tier.size
        opacity: tier.isChosen ? 1 : 0.8
    }
    Label {
        id: name; y: tier.isChosen ? 130 : 112; width: tier.width; height: 32
        align: Label.Align.Center; font: tier.isChosen ? Look.heading : Look.label; isOutlined: true
    }
    Label {
        id: points; visible: !tier.isChosen; y: 142; width: tier.width; height: 26
        align: Label.Align.Center; font: Look.tag; color: Look.quiet; isOutlined: true
    }
}
