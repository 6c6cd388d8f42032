import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MatchNoticeBehaviour {
    id: notice

    readonly property real longestLine: 560

    width: Math.min(longestLine, Math.max(words.implicitWidth, again.visible ? 260 : 0)) + 60
    height: words.height + (again.visible ? 76 : 0)
    active: false

    NumberAnimation on opacity { running: notice.visible; from: 0; to: 1; duration: 400; easing.type: Easing.InCubic }

    Halo { anchors { fill: parent; margins: -26 } }
    Rectangle { anchors.fill: parent; radius: Look.round; color: Look.ink; border { width: 2; color: Look.rim } }
    Label {
        id: words; x: 24; width: parent.width - 48; height: implicitWidth > notice.longestLine ? 84 : 60
        wraps: true; align: Label.Align.Center
    }
    Label { id: loadingDots; active: false; x: (parent.width + words.implicitWidth) / 2 + 2; height: words.height }
    MainButton { id: again; x: (parent.width - width) / 2; y: words.height; kind: "go" }
}
