import QtQuick
import Zyk.Platform
import Zyk.Ui

TabsBehaviour {
    id: tabs

    default property alias tabs: row.data

    implicitHeight: 56

    Plate { anchors.fill: parent; radius: 14; color: Look.night }
    Plate {  // the chosen one
        x: 4 + tabs.current * width
        y: 4
        width: row.width / Math.max(1, tabs.count)
        height: row.height
        radius: 11
        color: Look.white

        Behavior on x { NumberAnimation { duration: Look.quick; easing.type: Easing.OutQuad } }
    }
    SceneItem { id: row; x: 4; y: 4; width: tabs.width - 8; height: tabs.height - 8 }
}
