import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubStaff_SlideBehaviour {
    id: slide

    readonly property real below: parent?.below ?? 0  // what a page's tabs take
    readonly property real listWidth: Look.isWide ? 700 : 604
    readonly property real heroWidth: room.width - listWidth - 20
    readonly property real rowHeight: 170

    currentXPLabel: experienceBar.words

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/staff"

        PageRoom {
            id: room

            SceneItem {
                id: staffView

                y: slide.below
                width: room.width
                height: room.height - y

                SceneItem {  // the chosen member of the staff
                    width: slide.heroWidth
                    height: parent.height - slide.rowHeight - Look.gap

                    Glow { x: parent.width / 2 - 330; y: -90; width: 660; height: 560; strength: 0.55 }
                    StandingRoom {
                        x: -Look.edge
                        width: parent.width + Look.edge + 20
                        height: parent.height - 82
                        shown: 0.77
                        span: 0.9
                        middle: Look.edge + slide.heroWidth / 2 + 30

                        Picture {
                            id: avatarImage; anchors.centerIn: parent; width: height * 620 / 565; height: parent.height
                        }
                    }
                    Slant {
                        x: -Look.edge; y: parent.height - 84; width: parent.width + Look.edge; height: 84
                        isLeftStraight: true
                    }
                    Label {
                        id: infoPanelHeader; x: 4; y: parent.height - 82; width: parent.width - 40; height: 46
                        font: Look.title; color: Look.clubInk
                    }
                    Label {
                        id: boost; x: 4; y: parent.height - 38; width: parent.width - 40; height: 30
                        font: Look.note; color: Look.clubInk
                    }
                    SceneItem {
                        id: boosterCounterObject

                        x: -Look.edge
                        y: 8
                        width: 172 + Look.edge
                        height: 96

                        Slant {
                            anchors.fill: parent
                            isLeftStraight: true; colour: Look.reward; low: Qt.darker(Look.reward, 1.15)
                        }
                        Label {
                            id: boosterCounter; x: Look.edge; y: 2; width: 60; height: 62
                            font: Look.number; color: Look.ink
                        }
                        Picture { x: Look.edge + 66; y: 6; width: 56; height: 56; sprite: "market/booster" }
                        Label {
                            x: Look.edge; y: 62; width: 140; height: 28
                            font: Look.tag; color: Look.ink; term: "Staff/StaffBooster/boosters"
                        }
                    }
                }
                Panel {  // what his levels bring
                    x: room.width - width
                    width: slide.listWidth
                    height: parent.height - slide.rowHeight - Look.gap

                    LevelStairs { id: stairs; width: parent.width; height: parent.height - 100 }
                    Label {  // above the low stairs while the experience stands below them
                        id: perkDescription

                        y: levelUpNOTReady.visible ? 0 : parent.height - 88
                        width: levelUpNOTReady.visible ? stairs.step * 4 - 16 :
                            parent.width - (buttonLevelUp.visible ? buttonLevelUp.width + 12 : 0)
                        height: 96
                        wraps: true
                        font: Look.note
                        color: Look.quiet
                    }
                    MainButton {
                        id: buttonLevelUp; x: parent.width - width; y: parent.height - 80; width: 262; height: 82
                        kind: "go"; pulses: true; icon: "market/booster"; isFinal: true
                    }
                    SceneItem {
                        id: levelUpNOTReady

                        y: parent.height - 80
                        width: parent.width
                        height: 80

                        Label {
                            id: remainingXpLabel; width: parent.width - (resetStaffButton.visible ? 226 : 0); height: 30
                            font: Look.note; color: Look.quiet
                        }
                        Progress {
                            id: experienceBar; y: 34; width: parent.width - (resetStaffButton.visible ? 226 : 0)
                            height: 44
                            colour: Look.plain; share: slide.experience
                        }
                        PriceButton {
                            id: resetStaffButton; x: parent.width - width; y: 12; width: 212; height: 64
                            kind: "quiet"; term: "Players/Transfer/startover"
                        }
                    }
                }
                Row {  // all of them
                    id: places

                    y: parent.height - height
                    height: slide.rowHeight
                    spacing: 10

                    Repeater {
                        model: 8

                        StaffPlace { width: (room.width - 70) / 8; height: slide.rowHeight }
                    }
                }
            }
            SceneItem {
                id: hireView

                readonly property real each: Look.isWide ? 520 : 470

                y: slide.below
                width: room.width
                height: room.height - y

                Picture {
                    x: (parent.width - width) / 2; y: -330; width: 1400; height: 1400; opacity: 0.3
                    sprite: "effects/rays"
                }
                Label {
                    width: parent.width; height: 70
                    align: Label.Align.Center; font: Look.number; isOutlined: true; term: "Staff/who_joins"
                }
                SceneItem {
                    x: hireRight.visible ? parent.width / 2 - 24 - width : (parent.width - width) / 2
                    y: 70
                    width: hireView.each
                    height: parent.height - y

                    ClubStaffHires { id: hireLeft; width: parent.width; height: parent.height }
                }
                SceneItem {
                    x: parent.width / 2 + 24
                    y: 70
                    width: hireView.each
                    height: parent.height - y

                    ClubStaffHires { id: hireRight; width: parent.width; height: parent.height }
                }
            }
        }
    }
}
