import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

ClubOwnStadium_SlideBehaviour {
    id: slide

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/stadium"

        // The picture ends a little below the panels beside it; the open sea goes on in the colour of its corners.
        Plate { anchors.fill: parent; color: "#10313D" }
        StadiumPicture {
            id: currStadiumImg

            x: room.x + listPanel.width - 20
            y: Look.topBar
            width: parent.width - x
            height: room.y + infoBox.y + 20 - y
            fit: Picture.Fit.Cover
        }
        PageRoom {
            id: room

            Panel {
                id: listPanel

                width: 440
                height: banner.y - Look.gap
                inset: 12

                Scroller { id: scroller; anchors.fill: parent }
            }
            Panel {
                id: nextStadium

                x: parent.width - width
                width: 330
                height: 104
                inset: 8

                StadiumPicture { id: nextStadiumImg; width: 128; height: 88; fit: Picture.Fit.Cover }
                Label {
                    x: 142; y: 14; width: parent.width - x; height: 26
                    font: Look.note; color: Look.quiet; term: "Misc/Next level"
                }
                Label { id: nextLevelHeader; x: 142; y: 38; width: parent.width - x; height: 36; font: Look.heading }
            }
            UpgradeInfoBox {
                id: infoBox; x: listPanel.width + Look.gap; y: listPanel.height - height; width: parent.width - x
                height: 262
            }
            StadiumBanner { id: banner; y: parent.height - height; width: parent.width }
        }
        Countdown { id: countdownObj; opacity: 0; splitterDays: "d " }
        UpgradeDone {
            id: upgradeDoneBanner; x: (parent.width - width) / 2; y: parent.height * 0.36
            width: Math.min(900, parent.width - 80)
        }
    }
}
