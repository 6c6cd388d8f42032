import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

Match_PageBehaviour {
    id: page

    readonly property real side: outcome.visible ? outcome.width + 18 : 0

    UI_Page {
        id: row

        // Beside a match that was never played nobody stands.
        Match_Slide { id: matchSlide; objectName: "match"; side: tabs.visible ? page.side : 0 }
        Match_Players_Slide { id: playersSlide; objectName: "players"; side: page.side }
        MatchInfo_Slide { id: matchInfoSlide; objectName: "info"; side: page.side }
        Match_Stats_Slide { id: matchStatsSlide; objectName: "stats"; side: page.side }
        Match_Report_Slide { id: matchReportSlide; objectName: "report"; side: page.side }
    }
    Tabs {
        id: tabs

        visible: count > 1 && (outcome.visible || current > 0)
        x: Look.edge
        y: 106
        width: page.width - page.side - 2 * Look.edge

        TabButton { term: "Matches/Match" }
        TabButton { term: "Matches/Players" }
        TabButton { term: "Matches/Info" }
        TabButton { term: "Tournaments/Stats" }
        TabButton { term: "Matches/Report" }
    }
    MatchOutcome {
        id: outcome; x: page.width - width - Look.edge; y: 106; width: Look.isWide ? 360 : 300
        height: page.height - y - 16; active: false
        isBesideThePitch: tabs.current === 0
    }
    MatchFinalePreparation { id: finalePrepared; width: page.width; height: page.height }
    MatchIntro { id: intro; width: page.width; height: page.height }
    MatchPreAnimation { id: preAnimation; width: page.width; height: page.height }
    MatchBar { id: bar; width: page.width; hasRoomBelow: !tabs.visible }
    MatchTutorialOverlay { id: tutorialOverlay; width: page.width; height: page.height }
    MatchNotice { id: notice; x: (page.width - width) / 2; y: 170 }
}
