import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Training
import Zyk.Ui

CampPictureBehaviour {
    id: view

    property bool isDark: false

    component Camper: PlayerModel { width: height * 1.1; height: team.height; viewMode: PhotoShootRequester.FULL }

    Plate { anchors.fill: parent; radius: 14; color: Look.ink }
    Item {
        anchors { fill: parent; margins: 3 }
        clip: true

        Picture { anchors.fill: parent; sprite: "training/camp" + view.camp; fit: Picture.Fit.Cover }
        TeamFiguresBehaviour {
            id: team

            y: parent.height * 0.16
            width: parent.width
            height: parent.height * 0.82

            Camper { id: second; x: team.width * 0.68 - width / 2; y: -team.height * 0.04; facing: -14 }
            Camper { id: captain; x: team.width * 0.35 - width / 2; facing: 14 }
            Camper { id: third; active: false }
        }
        Rectangle { visible: view.isDark; anchors.fill: parent; color: Look.ink; opacity: 0.62 }
        Picture { visible: view.isDark; anchors.centerIn: parent; width: 84; height: 84; sprite: "icons/lock" }
    }
}
