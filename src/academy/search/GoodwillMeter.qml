import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Ui

GoodwillMeterBehaviour {
    id: meter

    goodwillLabel: bar.words

    Panel {
        anchors.fill: parent
        isPrize: meter.isClaimable
        isOwn: true
        term: "Players/Youth/Goodwill"

        Glow {
            x: parent.width - 290; y: -70; width: 380; height: 310
            colour: Look.reward; strength: meter.isClaimable ? 1 : 0.45
        }
        Picture {
            id: goodwillChestImg; x: parent.width - width + 10; y: meter.isClaimable ? -20 : -34
            width: meter.isClaimable ? 152 : 176; height: width
        }
        Label {
            width: parent.width - 166
            height: parent.height - 80
            across: Label.Across.Top
            wraps: true
            color: Look.quiet
            term: meter.isClaimable ? "Players/Youth/Goodwill is full" : "Players/Youth/Goodwill grows"
        }
        Progress {
            id: bar; visible: !meter.isClaimable; y: parent.height - height; width: parent.width; height: 48
            share: meter.share; colour: Look.reward
        }
        MainButton {
            id: goodwillClaimButton; visible: meter.isClaimable; y: parent.height - height + 4; width: parent.width
            height: 72
            kind: "reward"; glows: true; term: "Misc/Buttons/Claim"
        }
    }
    SceneItem { id: goodwillConfettiHolder; anchors { fill: parent; margins: -200 } blocksTaps: false }
}
