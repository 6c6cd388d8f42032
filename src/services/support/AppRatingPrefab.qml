import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

AppRatingBehaviour {
    id: prompt

    anchors.fill: parent
    z: 900
    active: false
    takesTaps: true
    noBtn: noBtn
    laterBtn: laterBtn
    rateBtn: rateBtn
    headerText: headerText
    mainText: mainText

    Rectangle {
        anchors.centerIn: parent
        width: parent.width * 2
        height: parent.height * 2
        color: "#b3031a1e"
    }
    ModalPanel {
        anchors.centerIn: parent
        width: 860
        height: 440

        Label {
            id: headerText

            anchors { top: parent.top; topMargin: 26; left: parent.left; right: parent.right; leftMargin: 50; rightMargin: 50 }
            height: 50
            align: Label.Align.Center
            font: Look.title
        }
        Label {
            id: mainText

            anchors { fill: parent; topMargin: 90; bottomMargin: 130; leftMargin: 56; rightMargin: 56 }
            align: Label.Align.Center
            wraps: true
        }
        Row {
            anchors { bottom: parent.bottom; bottomMargin: 30; horizontalCenter: parent.horizontalCenter }
            spacing: 20

            MainButton { id: noBtn; width: 250; active: false; kind: "quiet" }
            MainButton { id: laterBtn; width: 300; kind: "plain" }
            MainButton { id: rateBtn; width: 300 }
        }
    }
}
