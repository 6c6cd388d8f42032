import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Club_PageBehaviour {
    tabs: tabs

    UI_Page {
        id: row

        ClubMain_Slide { id: main; objectName: "Main"; slideState: Slide.CLUB_OWN; below: tabs.room }
        ClubHistory_Slide { id: history; objectName: "History"; slideState: Slide.CLUB_HISTORY; below: tabs.room }
        ClubPlayers_Slide { id: players; objectName: "Players"; slideState: Slide.CLUB_PLAYERS }
        ClubFixtures_Slide { id: fixtures; objectName: "Fixtures"; slideState: Slide.CLUB_FIXTURES; below: tabs.room }
        ClubStaff_Slide { id: staff; objectName: "Staff"; slideState: Slide.CLUB_STAFF; below: tabs.room }
    }
    PageRoom {
        Tabs {
            id: tabs

            readonly property real room: visible ? height + Look.gap : 0  // that it takes from the slides
            property real from: current === 0 ? parent.width - (main?.sideWidth ?? 0) : 0  // beside the team

            x: from
            width: parent.width - from

            Behavior on from { NumberAnimation { duration: Look.quick } }

            TabButton { term: "Game/Overview" }
            TabButton { term: "Clubs/History" }
            TabButton { term: "Players/Players" }
            TabButton { term: "Tournaments/Fixtures" }
            TabButton { term: "Staff/Staff" }
        }
    }
}
