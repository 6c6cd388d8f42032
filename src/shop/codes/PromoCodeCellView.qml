import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

PromoCodeCellViewBehaviour {
    id: row

    height: 128

    ListRow {
        anchors.fill: parent

        Picture { id: picture; x: -6; anchors.verticalCenter: parent.verticalCenter; width: 68; height: 68 }
        Label {
            id: promoText; x: 74; y: 64; width: parent.width - x; height: 58
            across: Label.Across.Top; wraps: true; font: Look.note; color: Look.quiet
        }
        Item {  // whose it is, and the code
            x: 74
            y: 4
            width: parent.width - x
            height: 60

            Label { id: labelReward; width: parent.width - 190; height: parent.height; wraps: true; font: Look.label }
            MainButton {
                id: rewardCodeButton; x: parent.width - width; width: 180; height: parent.height
                term: "Game/Crosspromo/Get code"
            }
            Label {
                visible: row.code !== "" && !row.isUsed; x: parent.width - width; width: 184; height: parent.height
                align: Label.Align.Right; font: Look.heading; color: Look.reward; text: row.code
            }
            StruckText {
                x: parent.width - width; height: parent.height; font: Look.label; text: row.isUsed ? row.code : ""
            }
            Picture {
                visible: !row.isOpen; x: parent.width - 184; anchors.verticalCenter: parent.verticalCenter; width: 36
                height: 36
                sprite: "shop/padlock"
            }
            Label {
                visible: !row.isOpen; x: parent.width - 142; width: 142; height: parent.height
                wraps: true; font: Look.note; color: Look.quiet; term: "Game/Crosspromo/From league level 3"
            }
        }
    }
}
