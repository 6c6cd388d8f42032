import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

TrainingPersonal_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 600 : 460

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/training"

        PageRoom {
            id: room

            ChosenPlayer { id: chosen; width: slide.heroWidth; height: room.height }
            SceneItem {
                id: offerBackground

                x: -Look.edge
                width: 240 + Look.edge
                height: 96

                Slant {
                    anchors.fill: parent; isLeftStraight: true; colour: Look.reward; low: Qt.darker(Look.reward, 1.15)
                }
                Label { id: offerText; x: Look.edge; y: 4; width: 196; height: 52; font: Look.title; color: Look.ink }
                Picture { x: Look.edge; y: 58; width: 28; height: 28; sprite: "icons/clock" }
                Countdown {
                    id: countdownLabel; x: Look.edge + 36; y: 58; width: 150; height: 28
                    font: Look.tag; color: Look.ink
                }
            }
            Panel {
                x: room.width - width
                width: room.width - slide.heroWidth - 16
                height: room.height
                inset: 14

                Tabs {
                    id: orders

                    width: parent.width

                    TabButton { term: "Players/Order/Quality" }
                    TabButton { term: "Players/Order/Potential" }
                    TabButton { term: "Players/Order/Youngest" }
                }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 66; bottomMargin: -14 } }
            }
        }
    }
}
