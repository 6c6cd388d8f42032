import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

AppRatingBehaviour {
    id: prompt

    width: 1280
    height: 720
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
            isTitle: true
            fontSize: 40
            smallestFontSize: 22
        }
        Label {
            id: mainText

            anchors { fill: parent; topMargin: 90; bottomMargin: 130; leftMargin: 56; rightMargin: 56 }
            align: Label.Align.Center
            wraps: true
            fontSize: 28
            smallestFontSize: 18
        }
        Row {
            anchors { bottom: parent.bottom; bottomMargin: 30; horizontalCenter: parent.horizontalCenter }
            spacing: 20

            MainButton { id: noBtn; width: 250; active: false; buttonColor: ButtonColor.Black }
            MainButton { id: laterBtn; width: 300; buttonColor: ButtonColor.Blue }
            MainButton { id: rateBtn; width: 300 }
        }
    }
}
