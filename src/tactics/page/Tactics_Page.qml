import QtQuick
import Zyk.Tactics
import Zyk.Ui

Tactics_PageBehaviour {
    row: row
    waiting: waiting
    tacticsSlide: lineUp

    UI_Page {
        id: row

        Tactics_Slide { id: lineUp; objectName: "lineup" }
    }
    Waiting { id: waiting; anchors.fill: parent; hasPlate: true; picture: "icons/tactics" }
}
