import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

MinuteTimerBehaviour {
    width: 230
    height: 220

    Plate { anchors.fill: parent; radius: 10; color: Qt.alpha(Look.ink, 0.8) }
    Countup { id: running; x: 12; y: 6; width: 206; height: 34; font: Look.heading }
    Label {
        id: past; x: 12; y: 42; width: 206; height: 172
        across: Label.Across.Top; wraps: true; font: Look.note; color: Look.quiet
    }
}
