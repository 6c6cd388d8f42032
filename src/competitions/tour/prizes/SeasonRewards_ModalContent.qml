import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

SeasonRewards_ModalContentBehaviour {
    id: rewards

    ModalPanel {
        anchors.centerIn: parent
        width: 860
        height: Math.min(520, rows.height + 118)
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
