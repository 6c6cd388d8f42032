import Zyk.Club
import Zyk.Platform

AchievementRowBehaviour {
    id: row

    readonly property real each: (width - Look.gap) / 2

    first: first
    second: second

    AchievementCell { id: first; width: row.each; height: row.height - Look.gap }
    AchievementCell { id: second; x: row.each + Look.gap; width: row.each; height: row.height - Look.gap }
}
