import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

PlayerCardController3DBehaviour {
    id: card

    readonly property bool isFront: currentCardSide === 1

    ButtonClickBehaviour { id: besides; width: card.width; height: card.height; takesTaps: true }
    Rectangle {
        anchors.fill: parent
        color: card.isFront ? Qt.darker(Look.rarityDeeps[front.rarity], 1.5) : Look.ink
        opacity: card.enabled ? 0.8 : 0  // asleep, it lies in the shade of what has opened over it

        Behavior on color { ColorAnimation { duration: Look.calm } }
    }
    SceneItem {  // the light of his rarity
        anchors.fill: parent
        opacity: card.isFront ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: Look.calm } }

        Glow {
            anchors.centerIn: parent; width: 1080; height: 1000
            colour: Look.rarityLights[front.rarity]; strength: 0.15 + 0.11 * front.rarity
        }
        GlowRotate {
            visible: front.rarity > 1
            anchors.centerIn: parent
            width: 1180
            height: 1180
            opacity: 0.55
            rotateTime: 12
            rotateTo: -90

            Picture { anchors.fill: parent; sprite: "effects/rays"; tint: Look.rarityLights[front.rarity] }
        }
    }
    TurningCard {
        id: cardHolder

        x: (card.width - width) / 2
        y: (card.height - height) / 2
        width: Math.min(card.width - 2 * Look.edge - 168, 1180)
        height: 640

        CardFront { id: front; x: (cardHolder.width - width) / 2; y: 66; takesTaps: true; tilt: cardHolder.tilt }
        SceneItem {
            id: emptyFace

            x: (cardHolder.width - width) / 2
            y: 66
            width: 400
            height: 548

            Picture { x: -20; y: -44; width: 440; height: 620; sprite: "cards/card0"; isGrey: true }
            Label {
                id: whyEmpty; x: 40; y: 60; width: 320; height: 340
                align: Label.Align.Center; wraps: true; font: Look.heading; color: Look.quiet
            }
            MainButton {
                id: buttonRetry; x: (parent.width - width) / 2; y: 424; width: 260; kind: "go"; term: "Game/Retry"
            }
        }
        SceneItem {
            id: back

            takesTaps: true
            width: cardHolder.width
            height: cardHolder.height

            CardBack { anchors.fill: parent; rarity: front.rarity; tilt: cardHolder.tilt }
            CardPerson { id: person; x: 12; y: 12; width: back.width - 24; height: back.height - 24 }
            SkillsSide { id: skills; x: 346; y: 118; width: back.width - 376; height: 492 }
            ContractSide { id: contract; x: 346; y: 118; width: back.width - 376; height: 492 }
            CareerSide { id: career; x: 346; y: 118; width: back.width - 376; height: 492 }
            TrainingFlex { id: flexMan; x: 70; y: 236; scale: 1.2 }
            Stamp { id: stamp; x: 30; y: 330; width: 280 }
        }
    }
    IconButton {
        id: buttonSlideLeft; x: Look.edge; y: (card.height - height) / 2 - 1; width: 64; height: 112; sign: "icons/back"
    }
    IconButton {
        id: buttonSlideRight; x: card.width - Look.edge - width; y: (card.height - height) / 2 - 1; width: 64
        height: 112
        sign: "icons/singleArrow"; kind: "plain"
    }
    CloseButton { id: buttonClose; x: card.width - Look.edge - width; y: 20; width: 64; height: 64 }
    PageAssistantButton { id: pageAssistantButton; x: Look.edge; y: 20 }
    Row {
        x: (card.width - width) / 2
        y: card.height - 20
        spacing: 10
        visible: card.AmountOfSides > 1

        Repeater {
            model: card.AmountOfSides

            Plate {
                readonly property bool isHere: index + 1 === card.currentCardSide

                width: isHere ? 34 : 12
                height: 12
                radius: 6
                color: isHere ? Look.white : Look.rim
            }
        }
    }
}
