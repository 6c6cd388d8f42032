import QtQuick
import Zyk.Club
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

CreateClub_SlideBehaviour {
    id: slide

    readonly property bool isHello: step === 0
    readonly property bool isKit: step === 3
    readonly property real agentWidth: Look.edge + (isHello ? 500 : Look.isWide ? 420 : 330)
    readonly property real aside: !isMirrored ? 0 : isHello ? 36 : 84  // his open hand is on the side of the steps then
    readonly property bool isFounding: !mainKitObject.visible && !celebration.visible

    bubbleText: speech.words

    Waiting {
        id: waiting

        anchors.fill: parent

        SceneItem {  // the steps
            width: slide.width
            height: slide.height
            active: slide.isFounding

            Glow { x: -slide.agentWidth * 0.16; y: 70; width: slide.agentWidth * 1.4; height: 640; strength: 0.55 }
            Item {
                y: Look.topBar
                width: slide.agentWidth + 60
                height: slide.height - y - 92
                clip: true

                Picture {
                    x: (slide.agentWidth - width) / 2 - slide.aside; y: parent.height - height * 0.86
                    width: height * 1.1; height: slide.isHello ? 640 : 560
                    sprite: "staff/agent"
                }
            }
            Slant {
                y: slide.height - 108; width: slide.agentWidth; height: 92
                isLeftStraight: true; colour: Look.white; low: Look.quiet
            }
            Label {
                x: Look.edge; y: slide.height - 104; width: slide.agentWidth - x - 40; height: 46
                font: Look.title; color: Look.ink; term: "Staff/intro_staffname_zarvo"
            }
            Label {
                x: Look.edge; y: slide.height - 58; width: slide.agentWidth - x - 40; height: 30
                font: Look.note; color: Look.ink; term: "Staff/intro_stafftitle_zarvo"
            }

            PageRoom {
                id: room

                readonly property real aside: slide.agentWidth - Look.edge + 40
                readonly property real below: speech.y + speech.height + 24

                Speech {
                    id: speech; x: room.aside; y: slide.isHello ? 70 : 6
                    width: room.width - x - (slide.isKit ? kitPlace.width : 0)
                    pointAt: slide.isHello ? 90 : 50
                }

                SceneItem {  // hello
                    active: slide.isHello
                    x: room.aside
                    y: room.below + 20
                    width: room.width - x
                    height: 200

                    MainButton {
                        id: startButton; width: parent.width; height: 104
                        kind: "go"; pulses: true; term: "Users/Lets go"
                    }
                    MainButton {
                        id: alreadyHaveTeamButton; y: 120; width: parent.width; height: 72
                        kind: "quiet"; term: "Users/I have a club already"
                    }
                }
                Scroller {
                    id: countries; active: slide.step === 1; x: room.aside; y: room.below; width: room.width - x
                    height: room.height - y - 92
                }
                SceneItem {  // the name, as the fans will hold it up
                    active: slide.step === 2
                    x: room.aside
                    y: room.below
                    width: room.width - x
                    height: room.height - y - 92

                    Panel {
                        width: parent.width
                        height: clubNameMedium.visible ? 250 : 146

                        WriteField {
                            id: clubNameInput; width: parent.width - 92; height: 106; term: "Clubs/Club name"; most: 31
                        }
                        IconButton {
                            id: randomNameButton; x: parent.width - width; y: 32; width: 80; height: 74
                            kind: "plain"; sign: "icons/reload"
                        }
                        WriteField {
                            id: clubNameMedium; active: false; y: 116; width: 420; height: 98
                            term: "Clubs/Short name"; most: 14
                        }
                    }
                    Scarf {
                        x: (parent.width - width) / 2; y: (clubNameMedium.visible ? 262 : 170)
                        width: Math.min(parent.width - 60, 700); height: 112
                        text: clubNameInput.text; colour: Look.raised; second: Look.white
                    }
                }
                SceneItem {  // the kit
                    active: slide.isKit
                    width: room.width
                    height: room.height

                    Item {
                        id: kitPlace

                        x: parent.width - width
                        width: Look.isWide ? 520 : 420
                        height: parent.height

                        Glow { x: -110; y: -90; width: 640; height: 760; colour: Look.club; strength: 0.9 }
                        PlayerModel {
                            id: playerModel; x: (parent.width - width) / 2; width: height; height: parent.height - 92
                        }
                    }
                    MainButton {
                        id: editKit; x: room.aside; y: room.below + 20; width: speech.width; height: 84
                        icon: "icons/pencil"; term: "Clubs/Change the kit"
                    }
                }
                MainButton {
                    id: backObject; active: !slide.isHello; x: nextObject.x - width - Look.gap; y: room.height - height
                    width: 170; height: 80
                    kind: "quiet"; term: "Misc/Buttons/Back"
                }
                MainButton {
                    id: nextObject; active: !slide.isHello; x: room.width - width; y: room.height - height; width: 300
                    height: 80
                    kind: "go"; pulses: true; term: "Misc/Next"
                }
            }
        }
        SceneItem {
            id: mainKitObject

            active: false
            width: slide.width
            height: slide.height

            PageRoom {
                KitSelector {
                    id: kitSelector

                    anchors.fill: parent

                    MainButton { id: backKit; width: 190; height: 80; kind: "quiet"; term: "Misc/Buttons/Cancel" }
                    MainButton {
                        id: confirmKit; x: 190 + Look.gap; width: parent.width - x; height: 80
                        kind: "go"; pulses: true; term: "Clubs/Wear it"
                    }
                }
            }
        }
    }
    StartBar {
        id: bar

        active: !celebration.visible
        term: "Users/Your own club"

        IntroStep {
            x: Math.max((parent.width - width) / 2, bar.titleEnd + 2 * Look.gap); y: (parent.height - height) / 2
            step: slide.step
        }
    }
    SceneItem { id: celebration; active: false; anchors.fill: parent }
}
