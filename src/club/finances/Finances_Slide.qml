import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Finances_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 470 : 372

    lastTotal: lastTotal.words

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/finances"

        PageRoom {
            id: room

            SceneItem {
                id: finances

                width: room.width
                height: room.height

                // What is left stands large.
                Item {
                    id: hero

                    width: slide.heroWidth
                    height: parent.height

                    Glow {
                        x: -120; y: -20; width: parent.width + 240; height: 520
                        colour: slide.total < 0 ? Look.danger : Look.go; strength: 0.42
                    }
                    Picture {
                        anchors.horizontalCenter: parent.horizontalCenter; y: 62; width: Math.min(300, board.y - 58)
                        height: width
                        sprite: "icons/finances"
                    }
                    Plate {
                        id: board; y: parent.height - 348; width: parent.width - 6; height: 132
                        radius: Look.round; color: Look.ink
                    }
                    Label {
                        id: headerForCurrentPeriod; y: board.y + 8; width: board.width; height: 30
                        align: Label.Align.Center; font: Look.note; color: Look.quiet
                    }
                    Label {
                        id: currentTotal; x: 10; y: board.y + 34; width: board.width - 20; height: 88
                        align: Label.Align.Center; font: Look.face(true, 72)
                        color: slide.total > 0 ? Look.go : slide.total < 0 ? Look.danger : Look.white
                    }
                    Row {
                        anchors.horizontalCenter: board.horizontalCenter
                        y: board.y + board.height + 10
                        spacing: 10

                        Label { id: headerForLastPeriod; height: 34; font: Look.note; isOutlined: true }
                        Chip {
                            id: lastTotal
                            colour: slide.totalBefore > 0 ? Look.go : slide.totalBefore < 0 ? Look.danger : Look.white
                        }
                    }
                    Plate {
                        x: -Look.edge; y: parent.height - 148; width: parent.width + Look.edge - 6; height: 164
                        color: Look.ink
                    }
                    Picture { x: -2; y: parent.height - 142; width: 58; height: 58; sprite: "effects/cash" }
                    Label {
                        x: 68; y: parent.height - 146; width: parent.width - x; height: 28
                        font: Look.note; color: Look.quiet; term: "Clubs/Finances/Current balance"
                    }
                    Label {
                        id: currentBalance; x: 68; y: parent.height - 122; width: parent.width - x - 12; height: 50
                        font: Look.title
                    }
                    MainButton {
                        id: buttonMoneyInjection; y: parent.height - 68; width: parent.width - 12; height: 68
                        kind: "reward"; icon: "icons/offers"; term: "Clubs/Finances/Cash injections"
                    }
                }
                // Where it came from, and where it went
                Item {
                    id: books

                    readonly property real line: (height - 68 - 66) / 6

                    x: parent.width - width
                    width: parent.width - slide.heroWidth - Look.gap
                    height: parent.height

                    Tabs {
                        id: periodToggle

                        width: parent.width

                        TabButton { term: "Misc/Time/Today" }
                        TabButton { term: "Clubs/This season" }
                    }
                    Panel {
                        id: income

                        y: 68
                        width: (parent.width - Look.gap) * 0.52
                        height: parent.height - y
                        inset: 12
                        term: "Clubs/Finances/Income"
                        head: Label {
                            id: incomeSum; anchors { right: parent.right; rightMargin: 16 } width: parent.width / 2
                            height: parent.height
                            align: Label.Align.Right; font: Look.heading; color: Look.go
                        }

                        SceneItem {
                            id: incomeRows

                            anchors.fill: parent

                            FinanceRow {
                                width: parent.width; height: books.line
                                figure: "stadium"; icon: "icons/stadium"; term: "Clubs/Finances/Stadium"
                            }
                            FinanceRow {
                                y: books.line; width: parent.width; height: books.line
                                isEven: true; figure: "sponsor"; icon: "icons/sponsors"; term: "Clubs/Finances/Sponsor"
                            }
                            FinanceRow {
                                y: 2 * books.line; width: parent.width; height: books.line
                                figure: "tv_money"; icon: "icons/news"; term: "Clubs/Finances/TV money"
                            }
                            FinanceRow {
                                y: 3 * books.line; width: parent.width; height: books.line
                                isEven: true; figure: "prize_money"; icon: "icons/tournaments"
                                term: "Clubs/Finances/Prize Money"
                            }
                            FinanceRow {
                                y: 4 * books.line; width: parent.width; height: books.line
                                figure: "players_sold"; icon: "icons/transfer"; term: "Clubs/Finances/Players sold"
                            }
                            FinanceRow {
                                y: 5 * books.line; width: parent.width; height: books.line
                                isEven: true; figure: "cash_injections"; icon: "icons/offers"
                                term: "Clubs/Finances/Cash injections"
                            }
                        }
                    }
                    Panel {
                        id: spending

                        x: income.width + Look.gap
                        y: 68
                        width: parent.width - x
                        height: slide.expenseExpanded ? 66 + 3 * books.line : 66
                        inset: 12
                        term: "Clubs/Finances/Expenses"
                        head: Label {
                            id: expensesSum; anchors { right: parent.right; rightMargin: 54 } width: parent.width / 2
                            height: parent.height
                            align: Label.Align.Right; font: Look.heading
                        }

                        Behavior on height { NumberAnimation { duration: Look.calm; easing.type: Easing.InCubic } }

                        SceneItem {
                            id: expenseRows

                            width: parent.width
                            height: 3 * books.line
                            opacity: slide.expenseExpanded ? 1 : 0

                            Behavior on opacity { NumberAnimation { duration: Look.quick } }

                            FinanceRow {
                                width: parent.width; height: books.line
                                figure: "maintenance"; icon: "icons/stadium"; term: "Clubs/Finances/Maintenance"
                            }
                            FinanceRow {
                                y: books.line; width: parent.width; height: books.line
                                isEven: true; figure: "wages"; icon: "icons/squad"; term: "Clubs/Finances/Wages"
                            }
                            FinanceRow {
                                y: 2 * books.line; width: parent.width; height: books.line
                                figure: "players_bought"; icon: "icons/transfer"; term: "Clubs/Finances/Players bought"
                            }
                        }
                    }
                    IconButton {
                        id: expenseButton; x: spending.x + spending.width - 60; y: spending.y + 5; width: 52
                        height: width
                        sign: slide.expenseExpanded ? "icons/expandPanelCollapse" : "icons/expandPanelExpand"
                    }
                    Panel {  // both periods at a glance: what came in, what went out
                        x: spending.x
                        y: spending.y + spending.height + Look.gap
                        width: spending.width
                        height: parent.height - y
                        inset: 14

                        Column {
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width
                            spacing: 12

                            Bars { title: headerForCurrentPeriod.text; income: slide.bars[0]; expenses: slide.bars[1] }
                            Bars {
                                title: headerForLastPeriod.text; income: slide.bars[2]; expenses: slide.bars[3]
                                opacity: 0.6
                            }
                        }
                    }
                }
            }
        }
    }

    component Bars: Column {
        id: period

        property alias title: words.text
        property real income
        property real expenses
        readonly property int thickness: slide.expenseExpanded ? 18 : 40

        width: parent.width
        spacing: 4

        Label { id: words; height: 30; font: Look.note }
        Plate { width: Math.max(12, period.width * period.income); height: period.thickness; radius: 7; color: Look.go }
        Plate {
            width: Math.max(12, period.width * period.expenses); height: period.thickness; radius: 7; color: Look.danger
        }
    }
}
