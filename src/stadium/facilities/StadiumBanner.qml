import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

StadiumBannerBehaviour {
    id: banner

    readonly property real nameWidth: width * 0.25

    height: 88

    Plate { anchors.fill: parent; radius: Look.round; color: Look.panel; low: Look.night }
    Slant { width: banner.nameWidth; height: parent.height; isLeftStraight: true }
    Label {
        id: stadiumName; x: 18; y: 8; width: banner.nameWidth - 110; height: 44; font: Look.heading; color: Look.clubInk
    }
    Label {
        id: cityName; x: 18; y: 50; width: banner.nameWidth - 110; height: 28; font: Look.note; color: Look.clubInk
    }
    IconButton { id: buttonEdit; x: banner.nameWidth - 86; y: 16; sign: "icons/pencil" }
    Row {
        id: boosts

        readonly property real each: (banner.width - x) / 4 - spacing

        x: banner.nameWidth + 8
        y: 12
        spacing: 18

        Repeater {
            model: 4

            BoostCounter { width: boosts.each; height: 64 }
        }
    }
}
