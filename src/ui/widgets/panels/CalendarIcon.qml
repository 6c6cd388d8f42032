import QtQuick
import Zyk.Platform
import Zyk.Ui

CalendarIconBehaviour {
    width: 56
    height: 60

    Plate {
        anchors.fill: parent
        radius: 7
        color: Look.white
    }
    Plate {
        width: parent.width
        height: parent.height * 0.42
        radius: 7
        color: Look.danger

        Rectangle {
            anchors.bottom: parent.bottom
            width: parent.width
            height: 7
            color: parent.color
        }
    }
    Label {
        id: monthLabel

        width: parent.width
        height: parent.height * 0.42
        align: Label.Align.Center
        font: Look.tag
    }
    Label {
        id: dateLabel

        anchors.bottom: parent.bottom
        width: parent.width
        height: parent.height * 0.58
        align: Label.Align.Center
        color: Look.ink
        font: Look.label
    }
}
