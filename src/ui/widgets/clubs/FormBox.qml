import QtQuick
import Zyk.Platform
import Zyk.Ui

FormBoxBehaviour {
    id: box

    implicitWidth: 23
    implicitHeight: 30

    Plate { anchors.fill: parent; radius: 7; color: box.colour }
    Picture { anchors.centerIn: parent; width: 16; height: 16; sprite: box.sign; tint: Look.inkOn(box.colour) }
}
