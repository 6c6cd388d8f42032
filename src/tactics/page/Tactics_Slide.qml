import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

Tactics_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 430 : 384

    tacticsField: field
    tacticsList: list
    tacticsSlider: slider
    formation: formation.words

    PageRoom {
        id: room

        LineUpStrength { id: strength; x: 298 }
        Chip { id: formation; x: field.x + field.width - width; y: 5; height: 46; colour: Look.white; visible: text !== "" }
        TacticsField { id: field; x: 72; y: 66; width: room.width - slide.sideWidth - Look.gap - x; height: room.height - y }
        SliderEvents { id: slider; y: 72; height: room.height - y }
        TacticsPlayerList { id: list; x: room.width - width; width: slide.sideWidth; height: room.height - 92 }
        MainButton {
            id: button_Refresh

            active: list.visible
            x: room.width - width
            y: room.height - height
            width: slide.sideWidth
            height: 80
            kind: "go"
            pulses: !slide.isReady
            icon: "icons/tactics"
            term: "Matches/Preset/Set lineup"
        }
        Tactics_Sidebar { id: sidebar; x: room.width - width; width: slide.sideWidth; height: room.height }
    }
    FlyingMan { id: flyingMan; anchors.fill: parent }
}
