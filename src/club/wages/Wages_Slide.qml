import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Wages_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 480 : 430

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/finances"

        PageRoom {
            id: room

            // The financial director, and what he pays
            Glow { x: -40; y: 26; width: slide.heroWidth + 80; height: total.y - y + 40; strength: 0.4 }
            StandingRoom {
                x: -Look.edge
                y: 66
                width: slide.heroWidth + Look.edge + Look.gap
                height: total.y - y + 8
                shown: 0.77
                middle: Look.edge + slide.heroWidth / 2

                Picture {
                    anchors.centerIn: parent; width: height * 620 / 565; height: parent.height; sprite: "staff/3"
                }
            }
            Panel {
                id: total

                y: room.height - height
                width: slide.heroWidth
                height: boardsShare.visible ? 300 : 236
                isOwn: true
                term: "Clubs/Finances/Wage per day"

                Picture { y: 8; width: 64; height: 64; sprite: "text/03" }
                Label { id: totalDailyWage; x: 76; width: parent.width - x; height: 80; font: Look.number }
                Plate { y: 92; width: parent.width; height: 3; color: Look.night }
                Label {
                    y: 100; width: 160; height: 56
                    font: Look.note; color: Look.quiet; term: "Clubs/Finances/Per season"
                }
                Label {
                    id: totalSeasonWage; x: 160; y: 100; width: parent.width - x; height: 56
                    align: Label.Align.Right; font: Look.title
                }
                Label {
                    id: boardsShare; y: 160; width: parent.width; height: 60
                    wraps: true; font: Look.note; color: Look.quiet
                }
            }
            Panel {
                x: slide.heroWidth + Look.gap
                y: 66
                width: room.width - x
                height: room.height - y
                inset: 14

                TableHead { x: 20; width: parent.width - 36; columns: WageColumns {} }
                Scroller { id: wages; anchors { fill: parent; topMargin: 36; bottomMargin: -6 } }
            }
        }
    }
}
