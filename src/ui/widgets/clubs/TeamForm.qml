import QtQuick
import Zyk.Platform
import Zyk.Ui

TeamFormBehaviour {
    id: form

    implicitWidth: boxes.width > 0 ? boxes.width + 8 : 0
    implicitHeight: 38

    Plate { anchors.fill: parent; radius: 10; color: Look.ink }
    Row { id: boxes; x: 4; y: 4; spacing: 4 }
}
