import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Club_PageBehaviour {
    component Further: SlideContainer { property real below: 0 }  // what the tabs take of it

    UI_Page {
        id: row

        ClubMain_Slide { id: main; objectName: "Main"; slideState: Slide.CLUB_OWN; below: tabs.room }
        Further {
            objectName: "History"; slideState: Slide.CLUB_HISTORY; below: tabs.room; slidePrefab: "ClubHistory_Slide"
        }
        Further { id: players; objectName: "Players"; slideState: Slide.CLUB_PLAYERS; slidePrefab: "ClubPlayers_Slide" }
        Further {
            objectName: "Fixtures"; slideState: Slide.CLUB_FIXTURES; below: tabs.room; slidePrefab: "ClubFixtures_Slide"
        }
        Further {
            id: staff
            loadsWhenArrived: true; objectName: "Staff"; slideState: Slide.CLUB_STAFF; below: tabs.room
            slidePrefab: "ClubStaff_Slide"
        }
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
