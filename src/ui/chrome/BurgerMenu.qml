import QtQuick
import Zyk.Platform
import Zyk.Ui

BurgerMenuBehaviour {
    id: menu

    buttonMenu: buttonMenu
    exclamationMark: exclamationMark
    glowBall: glowBall
    spinningBallIcon: spinningBallIcon
    menuPanel: menuPanel
    buttonVoidSpaceClose: buttonVoidSpaceClose
    buttonMenuSquad: buttonMenuSquad
    buttonMenuTraining: buttonMenuTraining
    buttonMenuNextMatch: buttonMenuNextMatch
    buttonMenuClub: buttonMenuClub
    buttonMenuYouth: buttonMenuYouth
    buttonMenuTactics: buttonMenuTactics
    buttonMenuFans: buttonMenuFans
    buttonMenuTransfer: buttonMenuTransfer
    buttonMenuTournament: buttonMenuTournament
    buttonMenuSettings: buttonMenuSettings
    buttonMenuHelp: buttonMenuHelp
    buttonMenuInbox: buttonMenuInbox
    buttonMenuFriends: buttonMenuFriends
    buttonMenuHub: buttonMenuHub
    tournamentWeb: tournamentWeb
    fanClubWeb: fanClubWeb
    photoForShirt: photoForShirt
    liveMatchPanel: liveMatchPanel
    liveMatchScroller: liveMatchScroller
    tutorialArrow: tutorialArrow

    OnDragEventComponent {
        id: menuPanel

        width: menu.width
        height: menu.height

        MainButtonBehaviour {
            id: buttonVoidSpaceClose

            y: Look.topBar
            width: ground.x
            height: ground.height
            playSound: false
            buttonGraphics: shade
            labelText: noWords

            SceneItem {
                id: shade

                width: buttonVoidSpaceClose.width
                height: buttonVoidSpaceClose.height

                Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.82 }
                Label { id: noWords }
            }
        }
        Rectangle {
            id: ground

            x: menu.width - width
            y: Look.topBar
            width: 994 + Look.edge
            height: menu.height - y
            color: Look.night
        }
        Column {
            id: tiles

            readonly property real each: Math.min(168, (ground.height - 2 * Look.inset - 3 * Look.gap) / 4)

            x: ground.x + 24
            width: ground.width - 24 - Look.edge
            anchors { verticalCenter: ground.verticalCenter }
            spacing: Look.gap

            Grid {
                id: areas

                readonly property real each: (tiles.width - 2 * Look.gap) / 3

                columns: 3
                spacing: Look.gap

                Tile { id: buttonMenuNextMatch; width: areas.each; height: tiles.each; slot: 1; icon: "icons/nextMatch" }
                Tile { id: buttonMenuSquad; width: areas.each; height: tiles.each; slot: 9; icon: "icons/squad"; light: menu.squadOverlay }
                Tile { id: buttonMenuTactics; width: areas.each; height: tiles.each; slot: 2; icon: "icons/tactics" }
                Tile { id: buttonMenuTraining; width: areas.each; height: tiles.each; slot: 4; icon: "icons/training" }
                Tile { id: buttonMenuTransfer; width: areas.each; height: tiles.each; slot: 13; icon: "icons/transfer" }
                Tile { id: buttonMenuYouth; width: areas.each; height: tiles.each; slot: 3; icon: "icons/youth" }
                Tile {
                    id: buttonMenuClub

                    width: areas.each
                    height: tiles.each
                    slot: 5

                    ShirtPicture { id: photoForShirt; x: 16; anchors.verticalCenter: parent.verticalCenter; width: parent.height * 0.6; height: width }
                }
                Tile {
                    id: buttonMenuTournament

                    width: areas.each
                    height: tiles.each
                    slot: 14
                    icon: "icons/tournaments"

                    Picture { id: tournamentWeb; x: 72; y: parent.height - 56; width: 36; height: 36; sprite: "icons/lock" }
                }
                Tile {
                    id: buttonMenuFans

                    width: areas.each
                    height: tiles.each
                    slot: 8
                    icon: "icons/fans"

                    Row {  // the scarf of the club that the user cheers for
                        visible: menu.fanSectionScarfLayerA !== menu.fanSectionScarfLayerB
                        anchors { horizontalCenter: parent.left; horizontalCenterOffset: 16 + parent.height * 0.31; bottom: parent.bottom; bottomMargin: 12 }

                        Repeater {
                            model: 6

                            Rectangle {
                                required property int index

                                width: 12
                                height: 9
                                color: index % 2 ? menu.fanSectionScarfLayerB : menu.fanSectionScarfLayerA
                            }
                        }
                    }
                    Picture { id: fanClubWeb; x: 72; y: parent.height - 56; width: 36; height: 36; sprite: "icons/lock" }
                }
            }
            Row {
                id: more

                readonly property real each: (tiles.width - 4 * Look.gap) / 5

                spacing: Look.gap

                Tile { id: buttonMenuHub; width: more.each; height: tiles.each; icon: "icons/home"; term: "Game/Overview" }
                Tile { id: buttonMenuInbox; width: more.each; height: tiles.each; slot: 6; icon: "icons/inbox"; term: "Users/Inbox/Inbox" }
                Tile { id: buttonMenuFriends; width: more.each; height: tiles.each; slot: 7; icon: "icons/friends"; term: "Users/Friends Center" }
                Tile { id: buttonMenuHelp; width: more.each; height: tiles.each; slot: 12; icon: "icons/help"; term: "Game/Shop/Help" }
                Tile { id: buttonMenuSettings; width: more.each; height: tiles.each; slot: 15; icon: "icons/settings"; term: "Users/Settings/Settings" }
            }
        }
        SceneItem {
            id: liveMatchPanel

            x: ground.x - width - Look.gap
            y: Look.topBar + Look.gap
            width: 250
            height: menu.height - y - Look.gap

            Panel { anchors.fill: parent }
            TopBarLiveMatches { id: liveMatchScroller; width: liveMatchPanel.width; height: liveMatchPanel.height }
        }
        Picture { id: tutorialArrow; width: 90; height: 90; sprite: "icons/handPointer" }
    }
    IconButton {
        id: buttonMenu

        x: menu.width - Look.edge - width
        y: 10
        sign: spinningBallIcon.visible ? "" : "icons/menu"

        Picture { id: glowBall; active: false; x: 12; y: -34; width: 76; height: 76; sprite: "effects/glow" }
        SceneItem { id: exclamationMark; x: buttonMenu.width - 24; y: -8; width: 32; height: 32; Badge {} }
        SceneItem {
            id: spinningBallIcon

            x: 10
            y: 7
            width: 36
            height: 36

            Picture {
                width: 36
                height: 36
                sprite: "icons/spinner"

                RotationAnimation on rotation { from: 0; to: 360; duration: 1600; loops: Animation.Infinite; running: spinningBallIcon.visible }
            }
        }
    }
}
