import QtQuick
import Zyk.Club
import Zyk.Ui

OrvanePage {
    UI_Page {
        id: row

        Finances_Slide { objectName: "firstSlide" }
        SlideContainer { objectName: "secondSlide"; loadsWhenArrived: true; slidePrefab: "Sponsor_Slide" }
        SlideContainer { objectName: "thirdSlide"; slidePrefab: "Wages_Slide" }
    }
    PageRoom {
        Tabs {
            id: tabs

            width: 368

            TabButton { term: "Clubs/Finances/Finances" }
            TabButton { term: "Clubs/Finances/Sponsors" }
            TabButton { term: "Clubs/Finances/Wages" }
        }
    }
}
