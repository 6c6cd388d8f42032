import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

CommentaryPlateBehaviour {
    id: plate

    // Without a word to say, only the pitch stands there.
    readonly property real most: zones.x - 24
    property real folded: matchText.text === "" ? most : 0
    readonly property real spoken: Math.max(0, 1 - 10 * folded / most)  // no word before its ground

    Behavior on folded { NumberAnimation { duration: Look.quick; easing.type: Easing.OutQuad } }

    height: Math.max(92, Math.min(matchText.implicitHeight + 20, 150))  // for all rows

    Slant { anchors { fill: parent; leftMargin: plate.folded } lean: 18; colour: Look.ink; low: Look.ink }
    Slant {
        anchors { fill: parent; margins: 4; leftMargin: plate.folded + 7; rightMargin: 7 }
        lean: 17; colour: plate.ground
    }
    PlayerPicture {
        id: speaker

        x: 22
        anchors { bottom: parent.bottom; bottomMargin: 4 }
        width: 112
        height: 112
        opacity: plate.spoken
        photoType: PhotoShootRequester.HEAD
        active: false
    }
    Label {
        id: matchText

        x: speaker.visible ? 140 : 34
        width: zones.x - x - 12
        y: 8
        height: parent.height - 16
        wraps: true
        font: Look.label
        color: plate.ink
        opacity: plate.spoken
    }
    MatchZones {
        id: zones; anchors { right: parent.right; rightMargin: 26; verticalCenter: parent.verticalCenter }
        lit: plate.litZone
        attackers: plate.attackers
    }
}
