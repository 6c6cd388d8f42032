import QtQuick
import Zyk.Club

AchievementRowBehaviour {
    height: 150
    first: pair.first
    second: pair.second

    AchievementPair { id: pair; anchors.fill: parent }
}
