import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

DailyQuestsBehaviour {
    id: box

    Headline { term: "Game/Quests/daily_quests" }
    Row { id: dailyQuestsHolder; y: 39; width: box.width + Look.gap; height: box.height - y }
}
