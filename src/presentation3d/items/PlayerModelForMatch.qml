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

    homeTeamHolders: home
    awayTeamHolders: away
    width: 1280
    height: 620

    SceneItem {
        id: home

        width: teams.half
        height: parent.height

        PlayerModel { x: parent.width * 0.20 - teams.each / 2; y: 14; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: 22; brightness: 0.7 }
        PlayerModel { x: parent.width * 0.50 - teams.each / 2; y: 7; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: 24; brightness: 0.82 }
        PlayerModel { x: parent.width * 0.79 - teams.each / 2; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: 26 }
    }
    SceneItem {
        id: away

        x: teams.width - teams.half
        width: teams.half
        height: parent.height

        PlayerModel { x: parent.width * 0.80 - teams.each / 2; y: 14; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: -22; brightness: 0.7 }
        PlayerModel { x: parent.width * 0.50 - teams.each / 2; y: 7; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: -24; brightness: 0.82 }
        PlayerModel { x: parent.width * 0.21 - teams.each / 2; width: teams.each; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY; facing: -26 }
    }
}
