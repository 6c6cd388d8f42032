import QtQuick
import Zyk.Platform
import Zyk.Ui

BurgerMenuBehaviour {
    id: menu

    width: 1280
    height: 720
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

            x: -640
            y: 88
            width: 926
            height: 900
            playSound: false
            buttonGraphics: shade
            labelText: noWords

            SceneItem {
                id: shade

                width: buttonVoidSpaceClose.width
                height: buttonVoidSpaceClose.height

                Rectangle {
                    anchors.fill: parent
                    gradient: Gradient {
                        orientation: Gradient.Horizontal
                        GradientStop { position: 0.55; color: "#00031a1e" }
                        GradientStop { position: 1; color: "#e0031a1e" }
                    }
                }
                Label { id: noWords }
            }
        }
        Rectangle {
            x: 286
            y: 88
            width: 1700
            height: 900
            gradient: Gradient {
                GradientStop { position: 0; color: "#0c3f44" }
                GradientStop { position: 0.7; color: "#062328" }
            }

            Rectangle { width: 2; height: parent.height; color: "#2f8583" }
        }
        Grid {
            x: 306
            y: 106
            columns: 3
            spacing: 10

            MenuTile { id: buttonMenuNextMatch; slot: 1; icon: "icons/nextMatch"; buttonColor: ButtonColor.Green }
            MenuTile {
                id: buttonMenuSquad

                slot: 9
                icon: "icons/squad"
                iconTint: menu.squadOverlay

                Picture { x: 15; y: 31; width: 82; height: 82; sprite: "icons/squad" }
            }
            MenuTile { id: buttonMenuTactics; slot: 2; icon: "icons/tactics" }
            MenuTile { id: buttonMenuTraining; slot: 4; icon: "icons/training" }
            MenuTile { id: buttonMenuTransfer; slot: 13; icon: "icons/transfer" }
            MenuTile { id: buttonMenuYouth; slot: 3; icon: "icons/youth" }
            MenuTile {
                id: buttonMenuClub

                slot: 5

                ShirtPicture { id: photoForShirt; x: 4; y: 22; width: 100; height: 100 }
            }
            MenuTile {
                id: buttonMenuTournament

                slot: 14
                icon: "icons/tournaments"

                Picture { id: tournamentWeb; x: 268; y: 100; width: 32; height: 32; sprite: "icons/lock" }
            }
            MenuTile {
                id: buttonMenuFans

                slot: 8
                icon: "icons/fans"

                Row {
                    visible: menu.fanSectionScarfLayerA !== menu.fanSectionScarfLayerB
                    x: 16
                    y: 124

                    Repeater {
                        model: 8

                        Rectangle {
                            required property int index

                            width: 10
                            height: 8
                            color: index % 2 ? menu.fanSectionScarfLayerB : menu.fanSectionScarfLayerA
                        }
                    }
                }
                Picture { id: fanClubWeb; x: 268; y: 100; width: 32; height: 32; sprite: "icons/lock" }
            }
        }
        Row {
            x: 306
            y: 590
            spacing: 10

            MenuTile { id: buttonMenuSettings; slot: 15; isUpright: true; width: 184; height: 112; icon: "icons/settings"; term: "Users/Settings/Settings" }
            MenuTile { id: buttonMenuHelp; slot: 12; isUpright: true; width: 184; height: 112; icon: "icons/help"; term: "Game/Shop/Help" }
            MenuTile { id: buttonMenuInbox; slot: 6; isUpright: true; width: 184; height: 112; icon: "icons/inbox"; term: "Users/Inbox/Inbox" }
            MenuTile { id: buttonMenuFriends; slot: 7; isUpright: true; width: 184; height: 112; icon: "icons/friends"; term: "Users/Friends Center" }
            MenuTile { id: buttonMenuHub; isUpright: true; width: 184; height: 112; icon: "icons/home"; term: "Game/Overview" }
        }
        SceneItem {
            id: liveMatchPanel

            x: 16
            y: 106
            width: 256
            height: 596

            Rectangle { anchors.fill: parent; radius: 18; color: "#0a3236" }  // the page must not shine through
            Plate { anchors.fill: parent }
            TopBarLiveMatches { id: liveMatchScroller; width: liveMatchPanel.width; height: liveMatchPanel.height }
        }
        Picture { id: tutorialArrow; width: 90; height: 90; sprite: "icons/handPointer" }
    }
    BarButton {
        id: buttonMenu

        x: 1192
        y: 10
        icon: spinningBallIcon.visible ? "" : "icons/menu"

        Picture { id: glowBall; active: false; x: 22; y: -26; width: 76; height: 76; sprite: "effects/glow" }
        SceneItem {
            id: exclamationMark

            x: 44
            y: -4
            width: 32
            height: 32

            Rectangle { anchors.fill: parent; radius: 16; color: "#f0372b"; border { color: "white"; width: 2 } }
            Label { anchors.centerIn: parent; isTitle: true; fontSize: 24; text: "!" }
        }
        SceneItem {
            id: spinningBallIcon

            x: 14
            y: 12
            width: 44
            height: 44

            Picture {
                width: 44
                height: 44
                sprite: "icons/spinner"

                RotationAnimation on rotation { from: 0; to: 360; duration: 1600; loops: Animation.Infinite; running: spinningBallIcon.visible }
            }
        }
    }
}
