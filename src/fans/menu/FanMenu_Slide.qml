import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanMenu_SlideBehaviour {
    id: menu

    readonly property real sideWidth: Look.isWide ? 520 : 470
    readonly property real heroWidth: room.width - sideWidth - 10

    component News: Badge { x: parent.width - 24; y: -8 }

    PageRoom {
        id: room

        FanHero { id: hero; width: menu.heroWidth; height: room.height }
        ShineRotation {
            x: menu.heroWidth * 0.78; y: 20; width: 80; height: 80
            Picture { anchors.fill: parent; sprite: "icons/star" }
        }
        Label {
            id: supporting; y: room.height - 92; width: menu.heroWidth - changeFranchise.width - 90; height: 30
            font: Look.note; color: Look.inkOn(hero.colour)
        }
        Label {
            id: supportingClub; y: room.height - 64; width: supporting.width; height: 54
            font: Look.title; color: Look.inkOn(hero.colour)
        }
        MainButton { id: changeFranchise; x: menu.heroWidth - width - 46; y: room.height - 80; width: 220; height: 66 }

        Item {
            x: room.width - width
            width: menu.sideWidth
            height: room.height

            SceneItem {
                id: frameHolder

                readonly property real each: (height - 2 * Look.gap) / 3

                width: parent.width
                height: parent.height

                Tile {
                    id: buttonFanSection

                    width: frameHolder.width
                    height: frameHolder.each
                    icon: "icons/fans"
                    light: Look.reward
                    term: "Clubs/FanSection/Fan duel"

                    News { id: notificationFanSection }
                }
                Tile {
                    id: buttonFanLeague

                    y: frameHolder.each + Look.gap
                    width: frameHolder.width
                    height: frameHolder.each
                    icon: "icons/tournaments"
                    light: Look.reward
                    term: "Tournaments/TourneyNames/Fan League"

                    News { id: notificationFanLeague }
                }
                Tile {
                    id: buttonCommunity; y: 2 * (frameHolder.each + Look.gap); width: frameHolder.width
                    height: frameHolder.each
                    icon: "icons/friends"; term: "Game/Facebook Groups"
                }
            }
        }
    }
}
