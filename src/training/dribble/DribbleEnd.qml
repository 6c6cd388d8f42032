import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

// What the run was worth.
SceneItem {
    id: end

    property bool isPrize: true
    readonly property alias winner: winner
    readonly property alias resultText: result
    readonly property alias bonusText: bonus
    readonly property alias retryBtn: retry
    readonly property alias proceedBtn: proceed

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.72 }
    Glow {
        x: parent.width / 2 - 560; y: -140; width: 1120; height: 1000
        colour: end.isPrize ? Look.reward : Look.rim; strength: 0.55
    }
    Picture {
        visible: end.isPrize; x: parent.width / 2 - 560; y: parent.height / 2 - 560; width: 1120; height: 1120
        opacity: 0.6
        sprite: "effects/rays"
    }
    PlayerModel {
        id: winner; x: (parent.width - width) / 2; y: 40; width: height; height: banner.y - y + 20
        viewMode: PhotoShootRequester.UPPER_BODY; isCaptain: true
    }
    Slant {
        id: banner; x: (parent.width - width) / 2; y: parent.height - height - 116; width: 900; height: 150
        colour: end.isPrize ? Look.reward : Look.raised; low: Qt.darker(colour, 1.15)
    }
    Label {
        id: result; x: banner.x + 56; y: banner.y; width: 460; height: banner.height
        font: Look.face(true, 56); color: end.isPrize ? Look.ink : Look.white
    }
    Label {
        id: bonus; x: banner.x + 530; y: banner.y; width: 320; height: banner.height
        align: Label.Align.Right; font: Look.face(true, end.isPrize ? 96 : 56); color: result.color
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 96
        spacing: 16

        MainButton { id: retry; width: 250; height: 76; term: "Players/Training/MiniGame/Once more" }
        MainButton { id: proceed; width: 280; height: 76; kind: "go"; pulses: true; term: "Misc/Buttons/Continue" }
    }
}
