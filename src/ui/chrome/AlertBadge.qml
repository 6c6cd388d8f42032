import QtQuick
import Zyk.Platform
import Zyk.Ui

AlertBadgeBehaviour {
    width: 38
    height: 38

    Rectangle {
        anchors.fill: parent
        radius: width / 2
        color: "#f0372b"
        border { color: "white"; width: 3 }
    }
    Label { anchors.centerIn: parent; isTitle: true; fontSize: 28; text: "!" }
}
