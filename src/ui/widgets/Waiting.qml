import QtQuick
import Zyk.Platform
import Zyk.Ui

WaitingBehaviour {
    id: waiting

    // What is shown when the server has answered.
    default property alias answer: content.data
    // On a page the words need a ground of their own, and a large picture; within a panel they have one.
    property bool hasPlate: false
    property bool hasVeil: false  // for a page that lies behind it: it is dimmed until the reply is there
    property string picture: "icons/nextMatch"
    readonly property bool hasAnswer: stage === WaitingBehaviour.Done
    readonly property bool isLoading: stage === WaitingBehaviour.Loading
    readonly property bool hasWords: stage === WaitingBehaviour.Failed || stage === WaitingBehaviour.Empty

    SceneItem {
        id: content

        width: waiting.width
        height: waiting.height
    }
    SceneItem {
        anchors.fill: parent
        active: waiting.hasVeil && waiting.hasWords
        takesTaps: true

        Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.85 }
    }
    Glow {
        visible: plate.visible; anchors { horizontalCenter: plate.horizontalCenter; verticalCenter: plate.top }
        width: 640; height: 460
        colour: Look.reward; strength: 0.55
    }
    Panel {
        id: plate; visible: waiting.hasPlate && waiting.hasWords
        anchors { fill: told; margins: -34; topMargin: sign.height + 4 }
    }
    GlowRotate {
        anchors.centerIn: parent
        width: 84
        height: 84
        rotateTime: 1.1
        rests: false
        active: waiting.isLoading
        opacity: waiting.isLoading ? 1 : 0

        Behavior on opacity {
            SequentialAnimation {  // on the road most answers come before it is seen
                PauseAnimation { duration: Look.quick }
                NumberAnimation { duration: Look.calm }
            }
        }
        Picture { anchors.fill: parent; sprite: "icons/spinner" }
    }
    Column {
        id: told

        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height / 2 + (waiting.isLoading ? 56 : -height / 2)  // below the ball
        spacing: waiting.hasPlate ? 32 : 14
        visible: waiting.hasWords || (waiting.isLoading && waiting.height > 260)

        Picture {
            id: sign

            anchors.horizontalCenter: parent.horizontalCenter
            visible: waiting.hasWords
            width: waiting.hasPlate ? 170 : 84
            height: width
            sprite: waiting.stage === WaitingBehaviour.Failed ? "icons/warning" : waiting.picture
        }
        Label {
            width: Math.min(waiting.hasPlate ? 690 : 600, waiting.width - 40)
            align: Label.Align.Center
            wraps: true
            font: waiting.hasPlate ? Look.face(false, 26) : Look.body
            color: waiting.hasPlate ? Look.white : Look.quiet
            text: waiting.words
        }
        MainButton { id: wayOn; anchors.horizontalCenter: parent.horizontalCenter; width: 280 }
        MainButton { id: otherWay; anchors.horizontalCenter: parent.horizontalCenter; width: 280; kind: "quiet" }
    }
}
