import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// The safe stands open as long as there is something to get.
CashInjection_ModalContentBehaviour {
    id: bank

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 920
        height: 500
        titleTerm: "Game/Cash Injection/Cash Injection"

        Waiting {
            id: waiting

            anchors.fill: parent

            Item {  // the safe steps out of the box
                x: -110
                y: -42
                width: 520
                height: 470

                Glow {
                    x: -50; y: -40; width: 620; height: 560; colour: Look.reward; strength: bank.isClosed ? 0.12 : 0.75
                }
                Picture {
                    id: safe; y: 12; width: 500; height: 441; sprite: bank.isClosed ? "shop/safe" : "shop/safeOpen"
                }
                Sticker { x: 380; width: 124; text: bank.percent }
            }
            Item {
                id: words

                x: 430
                width: parent.width - x
                height: parent.height

                Label {
                    visible: !bank.isClosedForDays; y: bank.isClosed ? 60 : 0; width: parent.width; height: 32
                    color: Look.quiet
                    term: bank.isClosed ? "Game/Cash Injection/Opens again in" : "Game/Cash Injection/You get"
                }
                Label {
                    id: amountOfMoney; visible: !bank.isClosed; y: 32; width: parent.width; height: 104
                    font: Look.face(true, 100); color: Look.reward
                }
                Row {
                    visible: bank.cashBefore !== ""
                    y: 138
                    height: 36
                    spacing: 12

                    Label { height: 36; color: Look.quiet; term: "Game/Cash Injection/instead of" }
                    StruckText { height: 36; font: Look.heading; text: bank.cashBefore }
                }
                Row {
                    visible: bank.isOffer
                    y: 190
                    height: 44
                    spacing: 12

                    Picture { width: 44; height: 44; sprite: "icons/clock" }
                    Label { height: 44; term: "Game/Shop/Offer expires in" }
                    Countdown { id: countdownLabel; height: 44; font: Look.heading; color: Look.reward }
                }
                Countdown {
                    id: countdownTimerLabel; visible: bank.isClosed && !bank.isClosedForDays; y: 96; width: parent.width
                    height: 110
                    font: Look.face(true, 96)
                }
                Label {
                    id: banksAreClosed; visible: bank.isClosedForDays; y: 90; width: parent.width; height: 140
                    wraps: true; font: Look.title
                }
                StruckText {
                    id: before; x: 6; y: parent.height - 74; height: 50; font: Look.title; text: bank.costBefore
                }
                MainButton {
                    id: buttonFreeInjection; y: parent.height - height; width: parent.width; height: 84
                    kind: "reward"; glows: true; term: "Game/Cash Injection/Free"
                }
                PriceButton {
                    id: buttonZarvoInjection; x: parent.width - width; y: parent.height - height
                    width: parent.width - (before.visible ? before.width + 26 : 0); height: 84
                    kind: "go"
                }
            }
        }
    }
}
