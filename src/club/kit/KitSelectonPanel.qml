import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

KitSelectonPanelBehaviour {
    id: panel

    readonly property real patternHeight: height - 28 - 100 - Look.gap

    component Step: IconButton { width: 72; height: panel.patternHeight; kind: "plain" }
    component Neighbour: PlayerPicture {
        y: (panel.patternHeight - height) / 2; width: Math.min(150, panel.patternHeight); height: width; opacity: 0.55
    }

    Panel {
        anchors.fill: parent
        inset: 14

        Step { id: patternsLeft; sign: "icons/back" }
        Neighbour { id: patternBefore; x: parent.width / 2 - 110 - width }
        Neighbour { id: patternAfter; x: parent.width / 2 + 110 }
        PlayerPicture {
            id: patternChosen; x: (parent.width - width) / 2; y: -6; width: panel.patternHeight - 12; height: width
        }
        Label {
            id: patternsT; x: 80; y: panel.patternHeight - 30; width: parent.width - 160; height: 30
            align: Label.Align.Center; font: Look.label; isOutlined: true
        }
        Step { id: patternsRight; x: parent.width - width; sign: "icons/singleArrow" }
        Row {
            id: colours

            readonly property real room: parent.width - (poloNeck.visible ? 160 : 0)

            y: parent.height - 100
            spacing: 10

            KitColour { width: (colours.room - 20) / 3 }
            KitColour { width: (colours.room - 20) / 3 }
            KitColour { width: (colours.room - 20) / 3 }
        }
        Toggle { id: poloNeck; x: parent.width - width; y: parent.height - 82; width: 150; term: "Clubs/Polo collar" }
    }
}
