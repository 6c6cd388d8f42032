import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

NextMatchBoxBehaviour {
    id: box

    width: 524
    height: 300
    match: match
    noMatch: noMatch
    nextMatchShirt: nextMatchShirt
    matchTypeLabel: matchTypeLabel
    matchOpponent: matchOpponent
    matchOpponentUser: matchOpponentUser
    matchCountdown: matchCountdown
    btnKickoff: btnKickoff

    Plate { anchors.fill: parent }
    Label {
        x: 24
        y: 14
        term: "Matches/NextMatch/NextMatch"
        isTitle: true
        fontSize: 30
    }
    Label {
        id: noMatch

        anchors { fill: parent; margins: 40; topMargin: 70 }
        align: Label.Align.Center
        wraps: true
        fontSize: 26
        smallestFontSize: 18
    }
    SceneItem {
        id: match

        width: box.width
        height: box.height

        Label {
            id: matchTypeLabel

            anchors { right: parent.right; rightMargin: 24; top: parent.top; topMargin: 18 }
            isBold: true
            fontSize: 22
            color: "#8fd8cf"
        }
        Rectangle {
            anchors.centerIn: nextMatchShirt
            width: 164
            height: 164
            radius: 82
            color: "#265bd13b"
        }
        ShirtPicture { id: nextMatchShirt; x: 30; y: 58; width: 148; height: 148 }
        Label {
            id: matchOpponent

            anchors { left: nextMatchShirt.right; leftMargin: 28; right: parent.right; rightMargin: 20 }
            y: 74
            height: 48
            isTitle: true
            fontSize: 38
            smallestFontSize: 20
        }
        Label {
            id: matchOpponentUser

            anchors { left: matchOpponent.left; right: matchOpponent.right }
            y: 124
            height: 32
            fontSize: 24
            smallestFontSize: 16
            color: "#c7e8e3"
        }
        Label {
            id: matchCountdown

            anchors { left: matchOpponent.left; right: matchOpponent.right }
            y: 168
            height: 34
            isBold: true
            fontSize: 26
            smallestFontSize: 16
            color: "#ffb833"
        }
        MainButton {
            id: btnKickoff

            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: 20; rightMargin: 20; bottomMargin: 16 }
            height: 66
            term: "Matches/NextMatch/GoToMatch"
        }
    }
}
