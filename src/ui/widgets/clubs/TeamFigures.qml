import QtQuick
import Zyk.Ui
import Zyk.Platform
import Zyk.Presentation3d

TeamFiguresBehaviour {
    id: team

    property bool isRight: false
    property bool hasMates: true
    property bool isWhole: Look.isWide  // else one mate has to do
    property real mateSize: 0.94  // beside the captain's
    property real apart: 0.4      // between him and them, by his height
    property real turn: 24        // of the captain, towards the rivals
    readonly property int side: isRight ? 1 : -1
    readonly property int looksTo: isMirrored ? side : -side  // the rivals

    transform: Translate {
        NumberAnimation on x { from: 400 * team.side; to: 0; duration: 480; easing.type: Easing.OutCubic }
    }

    component Mate: PlayerModel {
        width: height * 0.96
        height: team.height * team.mateSize
        y: team.height - height
        viewMode: PhotoShootRequester.UPPER_BODY
        brightness: 0.82
        facing: 12 * team.looksTo
    }

    Mate { id: second; active: team.hasMates; x: (team.width - width) / 2 + team.side * team.height * team.apart }
    Mate {
        id: third; active: team.hasMates && team.isWhole
        x: (team.width - width) / 2 - team.side * team.height * (team.apart - 0.02)
    }
    PlayerModel {
        id: captain

        x: (team.width - width) / 2
        width: team.height
        height: team.height
        viewMode: PhotoShootRequester.UPPER_BODY
        facing: team.turn * team.looksTo
        isCaptain: true
    }
}
