import QtQuick
import Zyk.Platform
import Zyk.Ui

BurgerMenuBehaviour {
    id: menu

    width: 1280
    height: 720
    buttonMenu: opener
    exclamationMark: exclamation
    glowBall: glow
    spinningBallIcon: ball
    menuPanel: panel
    buttonVoidSpaceClose: voidSpace
    buttonMenuSquad: squad
    buttonMenuTraining: training
    buttonMenuNextMatch: nextMatch
    buttonMenuClub: club
    buttonMenuYouth: youth
    buttonMenuTactics: tactics
    buttonMenuFans: fans
    buttonMenuTransfer: transfer
    buttonMenuTournament: tournaments
    buttonMenuSettings: settings
    buttonMenuHelp: help
    buttonMenuInbox: inbox
    buttonMenuFriends: friends
    buttonMenuHub: hub
    tournamentWeb: tournamentLock
    fanClubWeb: fansLock
    photoForShirt: shirt
    liveMatchPanel: live
    liveMatchScroller: liveList
    tutorialArrow: arrow

    OnDragEventComponent {
        id: panel

        width: menu.width
        height: menu.height

        MainButtonBehaviour {
            id: voidSpace

            x: -640
            y: 88
            width: 926
            height: 900
            playSound: false
            buttonGraphics: shade
            labelText: noWords

            SceneItem {
                id: shade

                width: voidSpace.width
                height: voidSpace.height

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

            MenuTile { id: nextMatch; slot: 1; icon: "icons/nextMatch"; buttonColor: MainButton.Green }
            MenuTile {
                id: squad

                slot: 9
                icon: "icons/squad"
                iconTint: menu.squadOverlay

                Picture { x: 15; y: 31; width: 82; height: 82; sprite: "icons/squad" }
            }
            MenuTile { id: tactics; slot: 2; icon: "icons/tactics" }
            MenuTile { id: training; slot: 4; icon: "icons/training" }
            MenuTile { id: transfer; slot: 13; icon: "icons/transfer" }
            MenuTile { id: youth; slot: 3; icon: "icons/youth" }
            MenuTile {
                id: club

                slot: 5

                ShirtPicture { id: shirt; x: 4; y: 22; width: 100; height: 100 }
            }
            MenuTile {
                id: tournaments

                slot: 14
                icon: "icons/tournaments"

                Picture { id: tournamentLock; x: 268; y: 100; width: 32; height: 32; sprite: "icons/lock" }
            }
            MenuTile {
                id: fans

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
                Picture { id: fansLock; x: 268; y: 100; width: 32; height: 32; sprite: "icons/lock" }
            }
        }
        Row {
            x: 306
            y: 590
            spacing: 10

            MenuTile { id: settings; slot: 15; isUpright: true; width: 184; height: 112; icon: "icons/settings"; term: "Users/Settings/Settings" }
            MenuTile { id: help; slot: 12; isUpright: true; width: 184; height: 112; icon: "icons/help"; term: "Game/Shop/Help" }
            MenuTile { id: inbox; slot: 6; isUpright: true; width: 184; height: 112; icon: "icons/inbox"; term: "Users/Inbox/Inbox" }
            MenuTile { id: friends; slot: 7; isUpright: true; width: 184; height: 112; icon: "icons/friends"; term: "Users/Friends Center" }
            MenuTile { id: hub; isUpright: true; width: 184; height: 112; icon: "icons/home"; term: "Game/Overview" }
        }
        SceneItem {
            id: live

            x: 16
            y: 106
            width: 256
            height: 596

            Rectangle { anchors.fill: parent; radius: 18; color: "#0a3236" }  // the page must not shine through
            Plate { anchors.fill: parent }
            TopBarLiveMatches { id: liveList; width: live.width; height: live.height }
        }
        Picture { id: arrow; width: 90; height: 90; sprite: "icons/handPointer" }
    }
    BarButton {
        id: opener

        x: 1192
        y: 10
        icon: ball.visible ? "" : "icons/menu"

        Picture { id: glow; active: false; x: 22; y: -26; width: 76; height: 76; sprite: "effects/glow" }
        SceneItem {
            id: exclamation

            x: 44
            y: -4
            width: 32
            height: 32

            Rectangle { anchors.fill: parent; radius: 16; color: "#f0372b"; border { color: "white"; width: 2 } }
            Label { anchors.centerIn: parent; isTitle: true; fontSize: 24; text: "!" }
        }
        SceneItem {
            id: ball

            x: 14
            y: 12
            width: 44
            height: 44

            Picture {
                width: 44
                height: 44
                sprite: "icons/spinner"

                RotationAnimation on rotation { from: 0; to: 360; duration: 1600; loops: Animation.Infinite; running: ball.visible }
            }
        }
    }
}
