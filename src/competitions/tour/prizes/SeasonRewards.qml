import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

SeasonRewardsBehaviour {
    id: rewards

    property string titleTerm: "Tournaments/Season Score"

    closeButton: panel.close
    active: false
    takesTaps: true

    Rectangle { anchors.centerIn: parent; width: 3000; height: 2000; color: Look.ink; opacity: 0.82 }
    ModalPanel {
        id: panel

        anchors { centerIn: parent; verticalCenterOffset: 30 }
        width: 860
        height: 520
        titleTerm: rewards.titleTerm

        ScrollView {  // after some seasons away there are many
            id: list

            anchors.fill: parent
            content: rows
            clip: true

            SceneItem { id: rows; width: list.width; height: childrenRect.height }
        }
    }
}
