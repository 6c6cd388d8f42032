import QtQuick
import Zyk.Club

ClaimRowBehaviour {
    height: 208
    first: pair.first
    second: pair.second

    AchievementPair { id: pair; anchors.fill: parent }
}
