import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

FreeOffersBehaviour {
    id: offers

    width: 900
    height: 460
    clip: true

    SceneItem {
        id: objectHolder

        width: offers.width
        height: offers.height

        component Offer: Panel {
            y: 70
            width: (offers.width - Look.gap) / 2
            height: offers.height - y
        }

        Label {
            width: parent.width; height: 60
            align: Label.Align.Center; font: Look.title; term: "Game/Offers/Free Offers"
        }
        Offer {
            Picture { x: (parent.width - width) / 2; width: 150; height: 150; sprite: "icons/play" }
            Label {
                y: 164; width: parent.width; height: 44
                align: Label.Align.Center; font: Look.heading; term: "Game/Offers/Rewarded videos"
            }
            MainButton {
                id: watchVideo; y: parent.height - height; width: parent.width; height: 76
                kind: "go"; term: "Game/Offers/Watch"
            }
        }
        Offer {
            x: offers.width - width

            Picture { x: (parent.width - width) / 2; width: 150; height: 150; sprite: "shop/tasks" }
            Label {
                y: 164; width: parent.width; height: 44
                align: Label.Align.Center; font: Look.heading; term: "Game/Offers/Offerwall"
            }
            MainButton {
                id: completeTasks; y: parent.height - height; width: parent.width; height: 76
                term: "Game/Offers/Complete tasks"
            }
        }
    }
}
