import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

PlayerModelForMatchBehaviour {
    id: teams

    readonly property alias homeTeam: home
    readonly property alias awayTeam: away
    property real between: 0  // what stands in the middle
    readonly property real half: (width - between) / 2
    readonly property real each: height * 1.1  // room for arms
    readonly property int inwards: isMirrored ? -1 : 1  // people are not mirrored, but their places are

    homeTeamHolders: home
    awayTeamHolders: away
    width: 1280
    height: 620

    // Nobody stands quite still at first.
    component Best: PlayerModel {
        id: best

        required property real middle  // within his half
        required property int breath  // milliseconds
        property real sway: 12

        x: parent.width * middle - width / 2
        width: teams.each
        height: parent.height
        viewMode: PhotoShootRequester.UPPER_BODY
        transform: Translate {
            SequentialAnimation on x {
                running: best.visible

                NumberAnimation { to: best.sway; duration: best.breath; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: best.breath; easing.type: Easing.InOutSine }
            }
        }
    }

    SceneItem {
        id: home

        width: teams.half
        height: parent.height

        Best { middle: 0.20; y: 14; facing: 22 * teams.inwards; brightness: 0.7; breath: 9500 }
        Best { middle: 0.50; y: 7; facing: 24 * teams.inwards; brightness: 0.82; breath: 9000 }
        Best { middle: 0.79; facing: 26 * teams.inwards; breath: 7000 }
    }
    SceneItem {
        id: away

        x: teams.width - teams.half
        width: teams.half
        height: parent.height

        Best { middle: 0.80; y: 14; facing: -22 * teams.inwards; sway: -12; brightness: 0.7; breath: 9000 }
        Best { middle: 0.50; y: 7; facing: -24 * teams.inwards; sway: -12; brightness: 0.82; breath: 8000 }
        Best { middle: 0.21; facing: -26 * teams.inwards; sway: -12; breath: 7000 }
    }
}
