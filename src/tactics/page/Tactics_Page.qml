import QtQuick
import Zyk.Tactics
import Zyk.Ui

Tactics_PageBehaviour {
    UI_Page {
        id: row

        Tactics_Slide { id: tacticsSlide; objectName: "lineup" }
        LaterStyle { id: style; objectName: "advanced"; slidePrefab: "TacticsAdvanced_Slide" }
    }
    PageRoom {
        Tabs {
            id: tabs

            width: 286

            TabButton { term: "Players/Tactics/Lineup" }
            TabButton { term: "Players/Tactics/Style" }
        }
    }
    Waiting { id: waiting; anchors.fill: parent; hasVeil: true; hasPlate: true; picture: "icons/tactics" }
}
