import QtQuick
import Zyk.Platform
import Zyk.Squad
import Zyk.Ui

SquadFilter_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 880
        height: 384
        titleTerm: "Players/Transfer/displayby"

        Row {
            id: views

            spacing: Look.gap

            Tile { width: 268; height: 120; icon: "icons/squad"; term: "Players/Transfer/playercards" }
            Tile { width: 268; height: 120; icon: "icons/training"; term: "Players/Transfer/attributes" }
            Tile { width: 268; height: 120; icon: "icons/ranking"; term: "Players/View/Statistics" }
        }
        Label { y: 138; height: 36; font: Look.heading; term: "Players/Order/Order" }
        Tabs {
            id: orders

            y: 186
            width: parent.width
            height: 64

            TabButton { term: "Players/Order/Quality" }
            TabButton { term: "Players/Headers/Position" }
            TabButton { term: "Players/Headers/Age" }
            TabButton { term: "Players/Order/Value" }
            TabButton { term: "Players/Headers/Potential" }
        }
    }
}
