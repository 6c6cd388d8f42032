import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

RewardStepBehaviour {
    id: step

    readonly property real size: isLarge ? 150 : 62
    readonly property real bar: isLarge ? 262 : 66  // where the bar runs

    Glow {
        visible: step.isClaimable || step.isNext || step.isLarge
        anchors.centerIn: picture
        width: step.size * 2.2
        height: width
        colour: Look.reward
        strength: step.isClaimable ? 0.9 : step.isNext ? 0.6 : 0.25
    }
    Picture {
        id: picture; x: (step.width - width) / 2; width: step.size; height: step.size; opacity: step.isClaimed ? 0.5 : 1
    }
    Picture {
        visible: step.isClaimed; anchors.centerIn: picture; width: step.size * 0.62; height: width; sprite: "icons/tick"
    }
    Label {
        id: name

        visible: step.isLarge
        x: 6
        y: step.size + 12
        width: step.width - 12
        height: 60
        align: Label.Align.Center
        wraps: true
        font: Look.heading
    }
    Plate {
        x: (step.width - width) / 2
        y: step.bar - 4
        width: step.isLarge ? 42 : 34
        height: width
        radius: width / 2
        color: step.isClaimed || step.isClaimable ? Look.reward : Look.raised
        edge: Look.ink
        edgeWidth: 4
    }
    Label {
        id: points

        visible: !buttonClaimLifetimeReward.visible
        y: step.bar + (step.isLarge ? 44 : 30)
        width: step.width
        height: 30
        align: Label.Align.Center
        font: Look.label
        color: step.isClaimed ? Look.quiet : step.isNext ? Look.reward : Look.white
    }
    MainButton {
        id: buttonClaimLifetimeReward; visible: step.isClaimable && step.isNext && !step.isLarge
        x: (step.width - width) / 2; y: step.bar - 2; width: 180; height: 64
        kind: "reward"; term: "Misc/Buttons/Claim"; glows: true
    }
}
