import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubStaffHiresBehaviour {
    id: card

    width: 470
    height: 540

    Glow { anchors { fill: parent; margins: -60 } colour: Look.reward; strength: 0.6 }
    Item {  // arms reach beyond the plate
        x: (parent.width - width) / 2
        width: staffImage.width
        height: parent.height - 176
        clip: true

        Picture {
            id: staffImage; y: parent.height - height / 1.3 + 4; width: Math.min(600, parent.height * 1.3 * 620 / 565)
            height: width * 565 / 620
        }
    }
    Slant { y: parent.height - 180; width: parent.width; height: 92; lean: 20 }
    Label {
        id: title; x: 24; y: parent.height - 178; width: parent.width - 48; height: 48
        align: Label.Align.Center; font: Look.title; color: Look.clubInk
    }
    Label {
        id: boost; x: 24; y: parent.height - 132; width: parent.width - 48; height: 34
        align: Label.Align.Center; font: Look.body; color: Look.clubInk
    }
    MainButton {
        id: hireButton; x: (parent.width - width) / 2; y: parent.height - height; width: 300; height: 78
        kind: "reward"; term: "Staff/Hire"; isFinal: true
    }
}
