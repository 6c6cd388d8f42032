import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

ManagerHubFixtureCellBehaviour {
    id: cell

    matchType: matchType
    clubName1: clubName1
    clubName2: clubName2
    managerName1: managerName1
    managerName2: managerName2
    homeShirt: homeShirt
    awayShirt: awayShirt
    scoreLabel: scoreLabel
    playMatchButton: playMatchButton

    Rectangle {
        anchors { fill: parent; topMargin: 3; bottomMargin: 3 }
        radius: 10
        color: "#26a8e6dd"
    }
    Label {
        id: matchType

        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 6 }
        width: 104
        align: Label.Align.Center
        fontSize: 15
        smallestFontSize: 11
        color: "#8fd8cf"
    }
    Label {
        id: clubName1

        x: 60
        y: 10
        width: 142
        height: 32
        fontSize: 22
        smallestFontSize: 12
        isBold: true
    }
    Label { id: managerName1; x: 60; y: 40; width: 142; height: 22; fontSize: 15; smallestFontSize: 11; opacity: 0.75 }
    Label {
        id: clubName2

        anchors { right: parent.right; rightMargin: 60 }
        y: 10
        width: 142
        height: 32
        align: Label.Align.Right
        fontSize: 22
        smallestFontSize: 12
        isBold: true
    }
    Label {
        id: managerName2

        anchors.right: clubName2.right
        y: 40
        width: 142
        height: 22
        align: Label.Align.Right
        fontSize: 15
        smallestFontSize: 11
        opacity: 0.75
    }
    ShirtPicture { id: homeShirt; x: 8; y: 14; width: 46; height: 46 }
    ShirtPicture { id: awayShirt; anchors { right: parent.right; rightMargin: 8 } y: 14; width: 46; height: 46 }
    Label {
        id: scoreLabel

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
        isTitle: true
        fontSize: 30
    }
    SceneItem {
        id: playMatchButton

        x: parent.width / 2 - width / 2
        y: 26
        width: 87
        height: 42

        Rectangle { anchors.fill: parent; radius: 21; color: "#e2382f" }
        Label { anchors.centerIn: parent; isTitle: true; fontSize: 20; term: "Matches/Live" }
    }
}
