import QtQuick
import Zyk.Club

ClaimRowBehaviour {
    first: pair.first
    second: pair.second

    AchievementPair { id: pair; anchors.fill: parent }
}
