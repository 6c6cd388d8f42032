import QtQuick
import Zyk.Club

AchievementRowBehaviour {
    first: pair.first
    second: pair.second

    AchievementPair { id: pair; anchors.fill: parent }
}
