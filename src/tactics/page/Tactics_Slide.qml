import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

Tactics_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 430 : 384

    formation: formation.words
    onLineUpEnters: intro.restart()

    // The pitch slides in, then the other players beside it.
    ParallelAnimation {
        id: intro

        Entry { property: "fieldAside"; from: 100 }
        Entry { property: "fieldLight"; from: 0; to: 1 }
        SequentialAnimation {
            PropertyAction { target: room; property: "listLight"; value: 0 }
            PauseAnimation { duration: 300 }
            ParallelAnimation {
                Entry { property: "listAside"; from: 100 }
                Entry { property: "listLight"; from: 0; to: 1 }
            }
        }
    }
    component Entry: NumberAnimation { target: room; to: 0; duration: 500; easing.type: Easing.OutCirc }

    PageRoom {
        id: room

        property real fieldAside: 0
        property real fieldLight: 0
        property real listAside: 0
        property real listLight: 0

        LineUpStrength { id: strength; x: 298 }
        Chip {
            id: formation; x: tacticsField.x + tacticsField.width - width; y: 5; height: 46
            colour: Look.white; visible: text !== ""
        }
        TacticsField {
            id: tacticsField; opacity: room.fieldLight; x: tacticsSlider.x + 72 - room.fieldAside; y: 66
            width: room.width - slide.sideWidth - Look.gap - tacticsSlider.x - 72; height: room.height - y
        }
        SliderEvents { id: tacticsSlider; opacity: room.fieldLight; y: 72; height: room.height - y }
        TacticsPlayerList {
            id: tacticsList; opacity: room.listLight; x: room.width - width - room.listAside; width: slide.sideWidth
            height: room.height - 92
        }
        MainButton {
            id: button_Refresh

            active: tacticsList.visible
            opacity: room.listLight
            x: room.width - width
            y: room.height - height
            width: slide.sideWidth
            height: 80
            kind: "go"
            pulses: !slide.isReady
            icon: "icons/tactics"
            term: "Matches/Preset/Set lineup"
        }
        Item {
            anchors.fill: tacticsField

            SceneItem {
                id: autosetImg

                active: false
                width: 300
                height: 110

                Plate { anchors.fill: parent; radius: 20; color: Look.ink; edge: Look.reward; edgeWidth: 4 }
                Picture { x: 20; y: 23; width: 64; height: 64; sprite: "icons/tactics" }
                Label {
                    id: autosetFormation; x: 96; width: 188; height: parent.height
                    align: Label.Align.Center; font: Look.title
                }
            }
        }
        Tactics_Sidebar { id: sidebar; x: room.width - width; width: slide.sideWidth; height: room.height }
    }
    FlyingMan { id: flyingMan; anchors.fill: parent }
}
