import QtQuick
import Zyk.FirstSteps
import Zyk.Platform

SelectClub_ModalContentBehaviour {
    id: choice

    takesTaps: true

    component Side: ClubSelectionOverview {
        y: 112
        width: (choice.width - 2 * Look.edge - 76) / 2
        height: choice.height - y - 14
    }

    Rectangle { width: parent.width; height: 104; color: Look.night }  // over the top bar
    Label {
        id: headerLabel; y: 10; width: parent.width; height: 52
        align: Label.Align.Center; font: Look.face(true, 40); isOutlined: true
    }
    Label { id: warningLabel; y: 60; width: parent.width; height: 32; align: Label.Align.Center; isOutlined: true }
    Side { id: oldClub; x: Look.edge }
    Side { id: newClub; x: choice.width - width - Look.edge; isPlayed: true }
    Plate {
        anchors { centerIn: parent; verticalCenterOffset: 40 } width: 84; height: 84
        radius: 42; color: Look.ink; edge: Look.white; edgeWidth: 4
    }
    Label {
        anchors { centerIn: parent; verticalCenterOffset: 40 } width: 76; height: 60
        align: Label.Align.Center; font: Look.title; term: "Users/or"
    }
}
