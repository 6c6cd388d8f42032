import QtQuick
import Zyk.Club
import Zyk.Platform

// Two achievements beside each other, as high as their row.
Item {
    id: pair

    readonly property alias first: first
    readonly property alias second: second
    readonly property real each: (width - Look.gap) / 2

    AchievementCell { id: first; width: pair.each; height: pair.height - Look.gap }
    AchievementCell { id: second; x: pair.each + Look.gap; width: pair.each; height: pair.height - Look.gap }
}
