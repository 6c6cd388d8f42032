import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

Transfer_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 430 : 356
    readonly property real restWidth: room.width - sideWidth - 20

    component Position: SkillChoice { width: (slide.restWidth - 3 * Look.gap) / 4 }
    component Filter: FilterButton { width: (rest.width - 38) / 2; height: (rest.height - 28) / 2 }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/transfer"

        SceneItem {
            id: filters

            anchors.fill: parent

            PageRoom {
                id: room

                SceneItem {  // the player to replace
                    width: slide.sideWidth
                    height: room.height

                    Glow { anchors { fill: parent; margins: -110 } strength: 0.35 }
                    Slant {
                        visible: playerCard.visible; x: 20; width: parent.width - 40; height: 54
                        lean: 16; colour: slide.isWeakest ? Look.danger : Look.plain
                    }
                    Label {
                        id: referenceCaption; visible: playerCard.visible; x: 40; width: parent.width - 80; height: 52
                        align: Label.Align.Center; font: Look.heading
                    }
                    PlayerCardController2D {
                        id: playerCard; x: (parent.width - width) / 2 + 8; y: 62 + (parent.height - 158 - height) / 2
                        scale: 1.42
                    }
                    MainButton {
                        id: buttonSelectPlayer; x: 20; y: parent.height - height; width: parent.width - 40; height: 68
                        kind: "quiet"; icon: "icons/tactics"; term: "Players/Transfer/Select Player"
                    }
                }
                Row {  // what the new one must be able to do
                    x: slide.sideWidth + 20
                    spacing: Look.gap

                    Position { id: attack; term: "Players/Quality/Attack" }
                    Position { id: midfield; term: "Players/Quality/Midfield" }
                    Position { id: defense; term: "Players/Quality/Defense" }
                    Position { id: goalkeeper; term: "Players/Quality/Goalkeeper" }
                }
                Panel {  // what else matters
                    id: rest

                    x: slide.sideWidth + 20
                    y: 236 + Look.gap
                    width: slide.restWidth
                    height: room.height - y - 104
                    inset: 14

                    Grid {
                        columns: 2
                        columnSpacing: 10

                        Row {
                            spacing: 6

                            Filter {
                                id: buttonMinAge; width: (rest.width - 38) / 4 - 3; term: "Players/Transfer/minage"
                            }
                            Filter {
                                id: buttonMaxAge; width: (rest.width - 38) / 4 - 3; term: "Players/Transfer/maxage"
                            }
                        }
                        Filter { id: buttonPrice; term: "Players/Transfer/maxprice"; icon: "text/04" }
                        Filter { id: buttonRarity; term: "Players/Transfer/minrarity"; icon: "cards/card1" }
                        Filter { id: buttonPlayerTypes; term: "Players/Transfer/playertypes"; icon: "market/powerful" }
                    }
                }
                MainButton {
                    id: buttonClear; x: slide.sideWidth + 20; y: room.height - height; width: 190; height: 92
                    kind: "quiet"; term: "Players/Transfer/startover"
                }
                MainButton {
                    id: buttonSearch; x: buttonClear.x + buttonClear.width + 2 * Look.gap; y: buttonClear.y
                    width: room.width - x; height: 92
                    kind: "go"; pulses: true; icon: "icons/transfer"; term: "Players/Transfer/Search"
                }
            }
        }
    }
    TransferResults { id: results; anchors.fill: parent }
}
