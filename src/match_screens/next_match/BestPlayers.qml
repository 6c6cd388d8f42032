import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d

BestPlayersBehaviour {
    id: teams

    readonly property real half: models.half

    models: models
    homeNames: homeNames
    awayNames: awayNames
    onTeamsEnter: entry.restart()

    // Whenever another match is shown.
    ParallelAnimation {
        id: entry

        NumberAnimation { targets: [models.homeTeam, homeNames]; property: "x"; from: -teams.half; to: 0; duration: 500; easing.type: Easing.OutCubic }
        NumberAnimation { targets: [models.awayTeam, awayNames]; property: "x"; from: teams.width; to: teams.width - teams.half; duration: 500; easing.type: Easing.OutCubic }
    }

    PlayerModelForMatch { id: models; between: 210; width: teams.width; height: teams.height }

    component Tag: PlayerNameTag {
        required property real middle

        most: teams.half * 0.29
        x: teams.half * middle - width / 2
        y: teams.height - 46
    }

    SceneItem {
        id: homeNames

        width: teams.half
        height: teams.height

        Tag { middle: 0.2 }
        Tag { middle: 0.5 }
        Tag { middle: 0.79 }
    }
    SceneItem {
        id: awayNames

        x: teams.width - teams.half
        width: teams.half
        height: teams.height

        Tag { middle: 0.8 }
        Tag { middle: 0.5 }
        Tag { middle: 0.21 }
    }
}
