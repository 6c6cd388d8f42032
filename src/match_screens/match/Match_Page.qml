import Zyk.MatchScreens
import Zyk.Ui

Match_PageBehaviour {
    id: page

    row: row
    matchSlide: matchSlide
    bar: bar
    preAnimation: preAnimation
    finalePrepared: finalePrepared
    notice: notice

    UI_Page {
        id: row

        Match_Slide { id: matchSlide; objectName: "match" }
    }
    MatchFinalePreparation { id: finalePrepared; width: page.width; height: page.height }
    MatchPreAnimation { id: preAnimation; width: page.width; height: page.height }
    MatchBar { id: bar; width: page.width }
    MatchNotice { id: notice; x: (page.width - width) / 2; y: 170 }
}
