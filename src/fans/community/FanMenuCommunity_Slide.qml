import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanMenuCommunity_SlideBehaviour {
    id: community

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/friends"

        PageRoom {
            id: room

            readonly property real heroWidth: Look.isWide ? 620 : 470
            readonly property int count: localDebate.visible ? 3 : 2

            component Way: Tile {
                width: frameHolder.width; height: (room.height - (room.count - 1) * Look.gap) / room.count
            }

            FanHero { id: hero; width: room.heroWidth; height: room.height }
            Item {
                x: room.heroWidth + 16
                width: room.width - x
                height: room.height

                SceneItem {
                    id: frameHolder

                    width: parent.width
                    height: parent.height

                    Way {
                        id: news
                        icon: "icons/news"; light: Look.reward; term: "Clubs/FanSection/Community/Game news"
                        noteTerm: "Clubs/FanSection/Community/news_text"
                    }
                    Way {
                        id: engDebate; y: news.height + Look.gap
                        icon: "icons/worldTour"; term: "Clubs/FanSection/Community/Debate group"
                        noteTerm: "Clubs/FanSection/Community/debate_text"
                    }
                    Way {
                        id: localDebate

                        y: 2 * (news.height + Look.gap)
                        icon: "icons/friends"
                        term: "Clubs/FanSection/Community/Debate group"

                        Picture { id: nationalityLocal; x: localDebate.width - 80; y: 16; width: 64; height: 64 }
                    }
                }
            }
        }
    }
}
