import QtQuick
import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueGroupView_PageBehaviour {
    id: page

    component Place: ChampionsLeagueGroupView_Slide { groupViewPage: page }

    UI_Page {
        id: row

        Place { objectName: "GroupA" }
        Place { objectName: "GroupB" }
        Place { objectName: "GroupC" }
        Place { objectName: "GroupD" }
        Place { objectName: "GroupE" }
        Place { objectName: "GroupF" }
        Place { objectName: "GroupG" }
        Place { objectName: "GroupH" }
    }
    ChampionsLeagueGroupViewScroller { id: scrollerObject }
    PageRoom {
        Headline { id: headline; y: 10; term: "Tournaments/Group" }
        Tabs {
            id: tabs

            x: headline.words.width + 44
            width: scrollerObject.mainWidth - x

            TabButton { text: "A" }
            TabButton { text: "B" }
            TabButton { text: "C" }
            TabButton { text: "D" }
            TabButton { text: "E" }
            TabButton { text: "F" }
            TabButton { text: "G" }
            TabButton { text: "H" }
        }
    }
}
