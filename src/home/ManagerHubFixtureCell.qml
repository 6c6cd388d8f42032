import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

ManagerHubFixtureCellBehaviour {
    id: cell

    matchType: competition
    clubName1: home
    clubName2: away
    homeShirt: shirtOfHome
    awayShirt: shirtOfAway
    scoreLabel: score
    playMatchButton: play

    Rectangle {
        anchors { fill: parent; topMargin: 3; bottomMargin: 3 }
        radius: 10
        color: "#26a8e6dd"
    }
    Label {
        id: competition

        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 6 }
        fontSize: 15
        color: "#8fd8cf"
    }
    Label {
        id: home

        x: 60
        width: 150
        height: parent.height
        fontSize: 22
        smallestFontSize: 14
        isBold: true
    }
    Label {
        id: away

        anchors { right: parent.right; rightMargin: 60 }
        width: 150
        height: parent.height
        align: Label.Align.Right
        fontSize: 22
        smallestFontSize: 14
        isBold: true
    }
    ShirtPicture { id: shirtOfHome; x: 8; y: 14; width: 46; height: 46 }
    ShirtPicture { id: shirtOfAway; anchors { right: parent.right; rightMargin: 8 } y: 14; width: 46; height: 46 }
    Label {
        id: score

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
        isTitle: true
        fontSize: 30
    }
    SceneItem {
        id: play

        x: parent.width / 2 - width / 2
        y: 26
        width: 87
        height: 42

        Rectangle { anchors.fill: parent; radius: 21; color: "#e2382f" }
        Label { anchors.centerIn: parent; isTitle: true; fontSize: 20; term: "Matches/Live" }
    }
}
