import Zyk.MatchScreens
import Zyk.Ui

Match_PageBehaviour {
    id: page

    row: row
    matchSlide: matchSlide
    bar: bar
    notice: notice

    UI_Page {
        id: row

        Match_Slide { id: matchSlide; objectName: "match" }
    }
    MatchBar { id: bar; width: page.width }
    MatchNotice { id: notice; x: (page.width - width) / 2; y: 170 }
}
