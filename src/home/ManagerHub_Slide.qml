import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

ManagerHub_SlideBehaviour {
    id: slide

    width: 1280
    height: 720
    nextMatch: match
    fixtures: list
    noMatchesLabel: noMatches
    goToFixturesBtn: allFixtures
    quests: daily
    panel: now

    NextMatchBox { id: match; x: 20; y: 100 }
    Plate {
        x: 20
        y: 414
        width: 524
        height: 288

        Label {
            id: noMatches

            anchors { fill: parent; margins: 30; bottomMargin: allFixtures.visible ? 100 : 30 }
            align: Label.Align.Center
            wraps: true
            fontSize: 24
            smallestFontSize: 16
        }
        MainButton {
            id: allFixtures

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
            term: "Tournaments/Fixtures"
        }
        Scroller { id: list; anchors { fill: parent; margins: 10 } }
    }
    DailyQuests { id: daily; x: 560; y: 100 }
    HubPanel { id: now; x: 565; y: 450 }
}
