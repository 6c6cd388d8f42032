import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

TrainingReport_SlideBehaviour {
    id: report

    readonly property real sideWidth: Look.isWide ? 560 : 470

    totalHolder: field.totalHolder
    totalLabel: field.totalLabel
    flare: field.flare
    squadValueHolder: field.squadValueHolder
    squadValueLabel: field.squadValueLabel
    goalkeeping: field.goalkeeping
    defence: field.defence
    midfield: field.midfield
    attack: field.attack

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/training"

        PageRoom {
            id: room

            Panel {
                x: report.isBeginner ? room.width - width : 0
                y: room.height - height
                width: report.sideWidth
                height: 160
                inset: 14

                SceneItem {
                    id: countdownHolder

                    width: parent.width
                    height: 62

                    Picture { width: 42; height: 42; sprite: "icons/clock" }
                    Label { x: 52; width: 190; height: 42; font: Look.label; term: "Players/Training/Next training" }
                    Countdown {
                        id: countdown; x: 250; width: parent.width - 250; height: 42
                        align: Label.Align.Right; font: Look.title; showText: false
                    }
                    Progress { y: 48; width: parent.width; height: 14; share: report.timeLeft; colour: Look.plain }
                }
                MainButton {
                    id: buttonDailyTraining; width: parent.width; height: 62
                    kind: "go"; pulses: true; term: "Players/Training/Start today"
                }
                MainButton {
                    id: buttonCamp

                    y: 72
                    width: (parent.width - Look.gap) / 2
                    height: 60
                    term: "Players/Training/TrainingCamp"

                    Badge { id: campBadge; x: parent.width - 24; y: -8 }
                }
                MainButton {
                    id: buttonPersonal

                    x: width + Look.gap
                    y: 72
                    width: buttonCamp.width
                    height: 60
                    term: "Players/Training/Personal"

                    Badge { id: personalBadge; x: parent.width - 24; y: -8 }
                }
            }
            Waiting {
                id: gains

                width: room.width
                height: room.height
                hasPlate: true
                picture: "icons/training"

                GainField {
                    id: field

                    visible: list.width < room.width  // else it looks out above the list
                    isLow: report.isBeginner
                    y: isLow ? room.height - height : 0
                    width: isLow ? room.width - report.sideWidth - 16 : report.sideWidth
                    height: isLow ? 160 : room.height - 172
                }
                Panel {
                    id: list

                    x: room.width - width
                    width: report.isExpanded ? room.width : room.width - report.sideWidth - 16
                    height: room.height - (report.isBeginner ? 172 : 0)
                    inset: 14
                    isOwn: true
                    term: "Players/Players"
                    head: MainButton {
                        id: buttonExpand; active: !report.isBeginner; x: parent.width - width; width: 170; height: 46
                        kind: "quiet"; term: "Players/Training/All skills"
                    }

                    Behavior on width { NumberAnimation { duration: Look.calm; easing.type: Easing.OutSine } }

                    TableHead {
                        id: heads; visible: report.isExpanded; x: 20; width: parent.width - 156
                        columns: SkillColumns {}
                    }
                    Scroller { id: scroller; anchors { fill: parent; topMargin: heads.visible ? heads.height : 0 } }
                }
            }
        }
    }
}
