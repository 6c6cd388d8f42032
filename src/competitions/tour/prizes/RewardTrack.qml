import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

RewardTrackBehaviour {
    id: track

    Progress {
        y: track.isLarge ? 262 : 66; width: track.width; height: track.isLarge ? 34 : 26
        share: track.share; colour: Look.go
    }
    SceneItem { id: steps; anchors.fill: parent }
}
