import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

ManagerHub_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 540 : 510
    readonly property real lowHeight: 236
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - 16

    Stadium { anchors.fill: parent; middle: Look.edge + slide.heroWidth / 2 }
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true

        PageRoom {
            id: room

            NextMatchBox { id: nextMatch; width: slide.heroWidth; height: room.height - slide.lowHeight - 42 }
            DailyQuests { id: quests; y: room.height - height; width: slide.heroWidth; height: slide.lowHeight + 39 }
            Panel {
                x: room.width - width
                width: slide.sideWidth
                // also while the page closes
                height: room.height -
                    (panel.visible || giftPanel.visible || !slide.visible ? slide.lowHeight + Look.gap : 0)
                inset: 14
                isOwn: true
                term: "Tournaments/Fixtures"
                head: IconButton {
                    id: allFixtures; x: parent.width - 54; y: -6
                    plateWidth: 52; plateHeight: 44; sign: "icons/singleArrow"
                }

                NothingYet {
                    id: noMatchesLabel
                    sprite: "icons/nextMatch"; x: 20; y: parent.height * 0.18 + 116; width: parent.width - 40
                }
                MainButton {
                    id: goToFixturesBtn

                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
                    term: "Tournaments/Fixtures"
                }
                Scroller {  // whole rows
                    id: fixtures; width: parent.width; height: 75 * Math.floor((parent.height + Look.gap) / 75)
                }
            }
            Item {
                visible: !giftPanel.visible
                x: room.width - width
                y: room.height - height
                width: slide.sideWidth
                height: slide.lowHeight

                HubPanel { id: panel; anchors.fill: parent }
            }
            GiftPanel {
                id: giftPanel; active: false; x: room.width - width; y: room.height - height; width: slide.sideWidth
                height: slide.lowHeight
            }
        }
    }
}
