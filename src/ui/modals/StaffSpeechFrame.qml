import QtQuick
import Zyk.Platform
import Zyk.Ui

// What somebody of the staff says, and the answer below it.
SceneItem {
    property alias words: bubble.words
    property alias pointsToSpeaker: bubble.hasSpeaker
    default property alias answers: answers.data

    width: 1280
    height: 720
    x: (parent.width - width) / 2 + (pointsToSpeaker ? 37.6 : -236)
    y: (parent.height - height) / 2

    Speech { id: bubble; x: 556; y: 400 - height; width: 640; height: implicitHeight }
    Row { id: answers; x: 876 - width / 2; y: 440; spacing: Look.gap }
}
