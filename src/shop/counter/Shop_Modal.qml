import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

Shop_ModalBehaviour {
    id: shop

    // A way to the next section, where no sign may lead. It stands in the margin, far from what buys; on wide phones
    // that is below the notch. It also takes the finger a little beside it.
    component Neighbour: NotificationPulseScript {
        y: Look.isWide ? waiting.height - 146 : 156
        width: Look.edge + 24
        height: 110
    }

    takesTaps: true

    Picture { anchors.fill: parent; sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Look.ink, 0.75) }
            GradientStop { position: 0.6; color: Qt.alpha(Look.ink, 0.45) }
            GradientStop { position: 1; color: Qt.alpha(Look.ink, 0.85) }
        }
    }
    Rectangle {  // in the place of the top bar, with the same money
        width: parent.width
        height: Look.topBar
        color: Look.ink

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 3; color: Look.club }
        Slant { x: -1; width: Look.edge + 84; height: parent.height - 3; isLeftStraight: true }
        Picture { x: Look.edge; y: 10; width: 56; height: 56; sprite: "icons/shop" }
        PageTitle { x: Look.edge + 100; width: 360; height: parent.height - 3; name: "Game/Shop/Shop" }
    }
    IconButton { id: helpButton; x: parent.width - Look.edge - 126; y: 10; sign: "icons/help"; signSize: 44 }
    CloseButton { id: closeButton; x: parent.width - Look.edge - width; y: 10 }
    Waiting {
        id: waiting

        anchors {
            fill: parent; leftMargin: Look.edge; rightMargin: Look.edge; topMargin: Look.topBar + Look.gap
            bottomMargin: 16
        }
        hasPlate: true
        picture: "icons/shop"

        Row { id: shopTabHolder; spacing: 8 }
        Row {  // on the right: until when, or that it is safe
            x: parent.width - width
            height: 56
            spacing: 10

            Picture {
                anchors.verticalCenter: parent.verticalCenter; width: 40; height: 40
                sprite: shop.offerActive ? "icons/clock" : "shop/padlock"
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter

                Label {
                    height: 24
                    font: Look.note; isOutlined: true
                    term: shop.offerActive ? "Game/Shop/Offer expires in" : "Game/Shop/Secure payment"
                }
                Countdown {
                    id: countdown; visible: shop.offerActive; height: 32
                    font: Look.heading; color: Look.reward; isOutlined: true
                }
            }
        }
        SceneItem { id: shopSectionHolder; y: 80; width: parent.width; height: parent.height - y }
        Neighbour {
            active: shop.goesBack; x: -Look.edge - 12

            IconButton {
                id: swipeArrowLeft; width: parent.width; height: parent.height; plateWidth: Look.edge
                sign: "icons/back"
            }
        }
        Neighbour {
            active: shop.goesOn; x: parent.width - 12

            IconButton {
                id: swipeArrowRight; width: parent.width; height: parent.height; plateWidth: Look.edge
                sign: "icons/singleArrow"
            }
        }
    }
}
