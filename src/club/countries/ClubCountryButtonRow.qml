import QtQuick
import Zyk.Club
import Zyk.Platform

ClubCountryButtonRowBehaviour {
    id: row

    height: 60

    Plate {
        anchors { fill: parent; bottomMargin: 6 }
        radius: 10; color: row.isChosen ? Look.go : row.isPressed ? Look.rim : Look.raised
    }
    Label {
        id: country; x: 8; width: row.width - 20; height: row.height - 6
        font: Look.label; color: row.isChosen ? Look.inkOn(Look.go) : Look.white
    }
}
