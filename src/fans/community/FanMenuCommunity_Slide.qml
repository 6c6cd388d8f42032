import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanMenuCommunity_SlideBehaviour {
    id: community

    frameHolder: frame
    engDebate: international
    localDebate: national
    nationalityLocal: flag

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/friends"

        PageRoom {
            id: room

            readonly property real heroWidth: Look.isWide ? 620 : 470
            readonly property int count: national.visible ? 3 : 2

            component Way: Tile { width: frame.width; height: (room.height - (room.count - 1) * Look.gap) / room.count }

            FanHero { id: hero; width: room.heroWidth; height: room.height }
            Item {
                x: room.heroWidth + 16
                width: room.width - x
                height: room.height

                SceneItem {
                    id: frame

                    width: parent.width
                    height: parent.height

                    Way { id: news; icon: "icons/news"; light: Look.reward; term: "Clubs/FanSection/Community/Game news"; noteTerm: "Clubs/FanSection/Community/news_text" }
                    Way { id: international; y: news.height + Look.gap; icon: "icons/worldTour"; term: "Clubs/FanSection/Community/Debate group"; noteTerm: "Clubs/FanSection/Community/debate_text" }
                    Way {
                        id: national

                        y: 2 * (news.height + Look.gap)
                        icon: "icons/friends"
                        term: "Clubs/FanSection/Community/Debate group"

                        Picture { id: flag; x: national.width - 80; y: 16; width: 64; height: 64 }
                    }
                }
            }
        }
    }
}
