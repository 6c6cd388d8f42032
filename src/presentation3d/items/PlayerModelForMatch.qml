import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

PlayerModelForMatchBehaviour {
    id: teams

    property real between: 0  // what stands in the middle
    property real apart: 0    // how far both teams stand from their places
    readonly property real half: (width - between) / 2
    readonly property real each: height * 1.1  // room for arms
    readonly property int inwards: isMirrored ? -1 : 1  // people are not mirrored, but their places are

    width: 1280
    height: 620

    component Best: PlayerModel {
        required property real middle  // within his half

        x: parent.width * middle - width / 2
        width: teams.each
        height: parent.height
        viewMode: PhotoShootRequester.UPPER_BODY
    }

    SceneItem {
        id: homeTeamHolders

        x: -teams.apart
        width: teams.half
        height: parent.height

        Best { middle: 0.20; y: 14; facing: 22 * teams.inwards; brightness: 0.7 }
        Best { middle: 0.50; y: 7; facing: 24 * teams.inwards; brightness: 0.82 }
        Best { middle: 0.79; facing: 26 * teams.inwards }
    }
    SceneItem {
        id: awayTeamHolders

        x: teams.width - teams.half + teams.apart
        width: teams.half
        height: parent.height

        Best { middle: 0.80; y: 14; facing: -22 * teams.inwards; brightness: 0.7 }
        Best { middle: 0.50; y: 7; facing: -24 * teams.inwards; brightness: 0.82 }
        Best { middle: 0.21; facing: -26 * teams.inwards }
    }
}
