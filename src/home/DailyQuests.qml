import QtQuick
import Zyk.Home
import Zyk.Platform

DailyQuestsBehaviour {
    id: box

    width: 704
    height: 322
    dailyQuestsHolder: dailyQuestsHolder

    Label {
        x: 6
        term: "Game/Quests/daily_quests"
        hasShadow: true
        isTitle: true
        fontSize: 30
    }
    Row {
        id: dailyQuestsHolder

        y: 46
        height: 276
    }
}
