import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

// Seven more days: each is a step up to a new player.
GiftContentBehaviour {
    id: modal

    readonly property real prizeWidth: 370

    component Step: Item {
        id: step

        required property int index
        readonly property int day: index + 1
        readonly property bool isToday: day === modal.day
        property bool isOpen: day < modal.day
        readonly property real each: (steps.width - modal.prizeWidth - 10) / 6

        x: index * each
        y: steps.height - height
        width: each - 10
        height: 170 + index * 38

        // Today's padlock shakes and opens.
        SequentialAnimation {
            running: step.isToday

            PauseAnimation { duration: 400 }
            SequentialAnimation {
                loops: 8

                NumberAnimation { target: padlock; property: "rotation"; to: 3; duration: 50 }
                NumberAnimation { target: padlock; property: "rotation"; to: 0; duration: 50 }
            }
            NumberAnimation { target: padlock; property: "scale"; to: 0; duration: 150 }
            PropertyAction { target: step; property: "isOpen"; value: true }
            ScriptAction { script: modal.PlayPadlockOpens() }
            NumberAnimation { target: padlock; property: "scale"; to: 1; duration: 200; easing.type: Easing.OutBack }
        }
        Panel { anchors.fill: parent; isSunk: !step.isOpen && !step.isToday; isPrize: step.isToday }
        Picture {
            id: padlock; x: (parent.width - width) / 2; y: step.isOpen ? -34 : -20; width: 108; height: 108
            sprite: step.isOpen ? "shop/padlockOpen" : "shop/padlock"
        }
        Label {
            y: 84; width: parent.width; height: 42
            align: Label.Align.Center; font: Look.heading; color: step.isOpen ? Look.white : Look.quiet
            text: modal.NameOfDay(step.day)
        }
        Label {
            visible: step.isToday; x: 6; y: 122; width: parent.width - 12; height: 32
            align: Label.Align.Center; font: Look.label; color: Look.reward; term: "Misc/Time/Today"
        }
    }
    SceneItem {
        id: scene

        anchors.fill: parent

        RewardStage { anchors.fill: parent; middle: modal.width - Look.edge - 185 }
        Item {
            id: steps

            x: Look.edge
            y: 24
            width: parent.width - 2 * Look.edge
            height: parent.height - y - 18

            Label {
                width: parent.width - modal.prizeWidth - 40; height: 150
                across: Label.Across.Top; wraps: true; font: Look.face(true, 48); isOutlined: true; text: modal.promise
            }
            Repeater { model: 6; Step {} }
            Panel {
                x: parent.width - width
                y: parent.height - height
                width: modal.prizeWidth
                height: 150
                isPrize: true

                Label {
                    y: -6; width: parent.width; height: 34
                    align: Label.Align.Center; font: Look.heading; text: modal.NameOfDay(7)
                }
                Label {
                    visible: !modal.isReady; y: 28; width: parent.width; height: 26
                    align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Game/Available in"
                }
            }
        }
    }
    Glow { anchors.centerIn: prize; width: 620; height: 640; colour: Look.reward; strength: 0.7 * scene.opacity }
    GiftPicture {
        id: prize; x: parent.width - Look.edge - width - 10; y: parent.height - 596; width: 350; height: 410
        isPlayer: true
    }
    GiftCountdown {
        id: countdown; visible: !modal.isReady; x: parent.width - Look.edge - width; y: parent.height - 116 + Look.inset
        width: modal.prizeWidth; height: 70
        align: Label.Align.Center; font: Look.number; color: Look.reward
    }
    MainButton {
        id: claimButton; active: modal.isReady; x: parent.width - Look.edge - width - 20; y: parent.height - height - 32
        width: 330; height: 80
        kind: "reward"; glows: true; term: "Game/Claim"
    }
    CloseButton {
        id: closeButton; active: !modal.isReady; x: parent.width - width - Look.edge; y: 24
        opacity: scene.opacity
    }
}
