import QtQuick
import Zyk.Ui

ManagerHubFixtureCellBehaviour {
    id: cell

    height: 75
    matchType: fixture.note
    clubName1: fixture.home.club
    clubName2: fixture.away.club
    managerName1: fixture.home.manager
    managerName2: fixture.away.manager
    homeShirt: fixture.home.shirt
    awayShirt: fixture.away.shirt
    scoreLabel: fixture.score
    playMatchButton: fixture.live
    playMatchLabel: fixture.live.words

    Fixture { id: fixture; anchors.fill: parent; isOwn: cell.isOwn; isPressed: cell.isPressed; result: cell.result }
}
