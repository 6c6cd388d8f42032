import QtQuick
import Zyk.Platform

// Where a camp trains, in a frame.
SceneItem {
    id: view

    property int camp: 1  // 1 to 3
    default property alias people: inside.data

    Plate { anchors.fill: parent; radius: 14; color: Look.ink }
    Item {
        id: inside

        anchors { fill: parent; margins: 3 }
        clip: true

        Picture { anchors.fill: parent; sprite: "training/camp" + view.camp; fit: Picture.Fit.Cover }
    }
}
