import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Players
import Zyk.Tactics
import Zyk.Ui

TransferSelect_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 470 : 388

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/tactics"

        PageRoom {
            id: mainObject

            TacticsField {
                id: playersOnField; y: 26; width: mainObject.width - slide.sideWidth - 16; height: mainObject.height - y
            }
            SceneItem {
                id: arrow

                width: 40
                height: 40

                Picture {
                    width: 40
                    height: 40
                    sprite: "market/arrow"

                    SequentialAnimation on y {
                        loops: Look.calls
                        running: arrow.visible

                        NumberAnimation { from: 0; to: -8; duration: Look.pulse; easing.type: Easing.InOutSine }
                        NumberAnimation { from: -8; to: 0; duration: Look.pulse; easing.type: Easing.InOutSine }
                    }
                }
            }
            SceneItem {  // the weakest player
                x: mainObject.width - width
                width: slide.sideWidth
                height: mainObject.height

                Glow { anchors { fill: parent; margins: -110 } strength: 0.35 }
                PlayerCardController2D {
                    id: playerCard; x: (parent.width - width) / 2 + 8; y: 60 + (parent.height - 164 - height) / 2
                    scale: 1.45
                }
                SceneItem {
                    id: weakestSign

                    x: 50
                    width: parent.width - 100
                    height: 54

                    Slant { anchors.fill: parent; lean: 16; colour: Look.danger }
                    Label {
                        x: 20; width: parent.width - 40; height: 52
                        align: Label.Align.Center; font: Look.heading; term: "Players/Transfer/weakestlink"
                    }
                }
                MainButton {
                    id: selectButton; y: parent.height - height; width: parent.width; height: 92
                    kind: "go"; pulses: true; icon: "icons/transfer"; term: "Players/Transfer/findbetter"
                }
            }
        }
    }
}
