import QtQuick
import Zyk.Platform
import Zyk.Ui

TabsBehaviour {
    id: tabs

    default property alias tabs: row.data

    implicitHeight: 56

    Plate { anchors.fill: parent; radius: 14; color: Look.night }
    Plate {  // the chosen one
        property real place: tabs.current  // moves by itself; in another window it is right at once

        x: 4 + place * width
        y: 4
        width: row.width / Math.max(1, tabs.count)
        height: row.height
        radius: 11
        color: Look.white

        Behavior on place { NumberAnimation { duration: Look.quick; easing.type: Easing.OutQuad } }
    }
    SceneItem { id: row; x: 4; y: 4; width: tabs.width - 8; height: tabs.height - 8 }
}
