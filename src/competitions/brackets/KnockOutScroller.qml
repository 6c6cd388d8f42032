import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

KnockOutScrollerBehaviour {
    id: bracket

    readonly property real gap: 44  // between two rounds

    matchCellSize: Qt.size((width + gap) / 3, (height - 52) / 4)

    CustomSwipe {
        id: swipe

        width: bracket.width
        height: bracket.height

        SceneItem { id: scheduleBoard; width: parent.width; height: parent.height }
    }
    // Below a tie in the middle of the third column.
    NextTie {
        id: nextTie; x: bracket.width - width; y: 52 + bracket.matchCellSize.height * 2.5 + 7
        width: bracket.matchCellSize.width - bracket.gap; height: Math.min(220, bracket.height - y)
    }
    IconButton { id: buttonBack; x: 8; y: -6; sign: "icons/back"; plateWidth: 46; plateHeight: 46 }
    IconButton {
        id: buttonForward; x: bracket.width - width - 8; y: -6
        sign: "icons/singleArrow"; plateWidth: 46; plateHeight: 46
    }
}
