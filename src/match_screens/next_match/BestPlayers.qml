import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d

BestPlayersBehaviour {
    id: teams

    readonly property real half: models.half
    property real board: 292  // hangs between the teams, in front of their inner arms
    readonly property real besideBoard: (width - board) / 2

    onTeamsEnter: entry.restart()

    // Whenever another match is shown. Then they sway once, and the device comes to rest.
    SequentialAnimation {
        id: entry

        ParallelAnimation {
            Entry { target: models; property: "apart"; from: teams.half; to: 0 }
            Entry { target: homeNames; from: -teams.half; to: 0 }
            Entry { target: awayNames; from: teams.width; to: teams.width - teams.besideBoard }
        }
        Sway { to: 14 }
        Sway { to: 0 }
    }
    component Entry: NumberAnimation { property: "x"; duration: 500; easing.type: Easing.OutCubic }
    component Sway: NumberAnimation { target: models; property: "apart"; duration: 4500; easing.type: Easing.InOutSine }

    PlayerModelForMatch { id: models; between: 210; width: teams.width; height: teams.height }

    component Tag: PlayerNameTag {
        required property real middle

        most: teams.besideBoard / 3 - 3
        x: teams.besideBoard * middle - width / 2
        y: teams.height - 46
    }

    SceneItem {
        id: homeNames

        width: teams.besideBoard
        height: teams.height

        Tag { middle: 1 / 6 }
        Tag { middle: 3 / 6 }
        Tag { middle: 5 / 6 }
    }
    SceneItem {
        id: awayNames

        x: teams.width - teams.besideBoard
        width: teams.besideBoard
        height: teams.height

        Tag { middle: 5 / 6 }
        Tag { middle: 3 / 6 }
        Tag { middle: 1 / 6 }
    }
}
