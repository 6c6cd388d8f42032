import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

ManagerHub_SlideBehaviour {
    id: slide

    width: 1280
    height: 720
    waiting: waiting
    nextMatch: nextMatch
    fixtures: fixtures
    noMatchesLabel: noMatchesLabel
    goToFixturesBtn: goToFixturesBtn
    quests: quests
    panel: panel

    Waiting {
        id: waiting

        width: slide.width
        height: slide.height
        hasPlate: true

        NextMatchBox { id: nextMatch; x: 20; y: 100 }
        Plate {
            x: 20
            y: 414
            width: 524
            height: 288

            Label {
                id: noMatchesLabel

                anchors { fill: parent; margins: 30; bottomMargin: goToFixturesBtn.visible ? 100 : 30 }
                align: Label.Align.Center
                wraps: true
                fontSize: 24
                smallestFontSize: 16
            }
            MainButton {
                id: goToFixturesBtn

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
                term: "Tournaments/Fixtures"
            }
            Scroller { id: fixtures; anchors { fill: parent; margins: 10 } }
        }
        DailyQuests { id: quests; x: 560; y: 100 }
        HubPanel { id: panel; x: 565; y: 450 }
    }
}
