import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSection_SlideBehaviour {
    id: slide

    readonly property real lowHeight: 206

    component Nobody: Label {
        width: parent.width; height: parent.height
        align: Label.Align.Center; wraps: true; color: Look.quiet; term: "Game/Error/NoDataAvailable"
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanDuelView { id: duel; y: Look.topBar; width: slide.width; height: slide.height - y - slide.lowHeight - 28 }
        PageRoom {
            id: room

            FanHero { id: hero; width: parent.width + Look.edge + 24; height: ownFans.y - 12 }
            IconButton { id: betaButton; x: room.width - width; sign: "icons/info" }
            SceneItem {
                id: ownFans

                y: room.height - height
                width: room.width - crowd.width - Look.gap
                height: slide.lowHeight

                Panel {
                    id: topPanel

                    width: Look.isWide ? 380 : 296
                    height: parent.height
                    inset: 14
                    term: "Clubs/FanSection/Top manager"
                    head: IconButton {
                        id: buttonShowMore; x: parent.width - width; y: -6; sign: "icons/singleArrow"; plateHeight: 44
                    }

                    FanManager { id: topManager; y: -6; width: parent.width; place: 1 }
                    Nobody { visible: !topManager.visible }
                }
                Panel {
                    x: topPanel.width + Look.gap
                    width: parent.width - x
                    height: parent.height
                    inset: 14
                    term: "Clubs/FanSection/New managers"
                    head: IconButton {
                        id: showMoreNewManagers; x: parent.width - width; y: -6
                        sign: "icons/singleArrow"; plateHeight: 44
                    }

                    Row {
                        id: newManagers

                        readonly property real each: parent.width / 3

                        y: -6

                        FanManager { width: newManagers.each }
                        FanManager { width: newManagers.each }
                        FanManager { width: newManagers.each }
                    }
                    Nobody { visible: !showMoreNewManagers.visible }
                }
            }
            SceneItem {
                id: otherFans

                y: ownFans.y
                width: ownFans.width
                height: ownFans.height

                Panel {
                    anchors.fill: parent
                    inset: 14
                    term: "Clubs/FanSection/Best managers"
                    head: MainButton {
                        id: showMoreRival; x: parent.width - width; y: -2; width: 200; height: 48
                        term: "Clubs/FanSection/All managers"
                    }

                    Row {
                        id: rivalManagers

                        readonly property real each: parent.width / 5

                        y: -6

                        FanManager { width: rivalManagers.each; place: 1 }
                        FanManager { width: rivalManagers.each; place: 2 }
                        FanManager { width: rivalManagers.each; place: 3 }
                        FanManager { width: rivalManagers.each; place: 4 }
                        FanManager { width: rivalManagers.each; place: 5 }
                    }
                }
            }
            Panel {
                id: crowd

                x: room.width - width
                y: ownFans.y
                width: Look.isWide ? 520 : 440
                height: slide.lowHeight

                Label { id: activeManagers; y: 18; width: parent.width - 210; height: 66; font: Look.number }
                Label {
                    y: -6; width: parent.width - 210; height: 30
                    color: Look.quiet; term: "Clubs/FanSection/active_managers"
                }
                MainButton {
                    id: friendsInviteButton; x: parent.width - width; width: 196; height: 74
                    kind: "go"; icon: "icons/friends"; term: "Users/Invite"
                }
                MainButton {
                    id: buttonWorldRank; y: parent.height - height; width: (parent.width - 10) / 2; height: 66
                    kind: "quiet"; icon: "icons/worldTour"
                }
                MainButton {
                    id: buttonCountryRank; x: buttonWorldRank.width + 10; y: buttonWorldRank.y
                    width: buttonWorldRank.width; height: 66
                    kind: "quiet"; icon: "icons/ranking"
                }
            }
        }
    }
}
