import QtQuick
import Zyk.Competitions
import Zyk.Platform

TourJourneyBehaviour {
    id: journey

    property real between: 470  // for the next match

    height: 160

    PathPicture {
        y: 50
        edge: Look.white
        edgeWidth: 6
        dashes: [0.2, 3]
        path: Path { startX: 50; PathLine { x: journey.width - 50; y: 0 } }
    }
    SceneItem {
        id: before; width: journey.isWhole ? journey.width : (journey.width - journey.between) / 2
        height: journey.height
    }
    SceneItem {
        id: after; x: journey.width - width; width: (journey.width - journey.between) / 2; height: journey.height
    }
}
