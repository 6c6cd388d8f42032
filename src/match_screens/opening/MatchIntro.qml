import QtQuick
import Zyk.Match3d
import Zyk.MatchScreens
import Zyk.Platform

MatchIntroBehaviour {
    id: intro

    readonly property real side: Math.min(400, width * 0.3)

    active: false
    blocksTaps: false

    ClipScreen { id: rendertexture; y: 88; width: intro.width; height: intro.height - y }
    OpeningManager { id: homeManager; x: Look.edge; y: intro.height - 200 - height; active: false }
    OpeningManager {
        id: awayManager; x: intro.width - width - Look.edge; y: homeManager.y; isRight: true; active: false
    }
    OpeningLineUp {
        id: homeLineUp; x: Look.edge; y: 106; width: intro.side; height: intro.height - 216 - y; active: false
    }
    OpeningLineUp {
        id: awayLineUp; x: intro.width - width - Look.edge; y: 106; width: intro.side; height: homeLineUp.height
        active: false
    }
}
