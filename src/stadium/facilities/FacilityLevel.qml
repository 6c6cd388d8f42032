import QtQuick
import Zyk.Platform
import Zyk.Stadium

FacilityLevelBehaviour {
    Plate { anchors.fill: parent; radius: 12; color: Look.raised; low: Qt.darker(Look.raised, 1.2) }
    Label { id: title; x: 12; y: 6; width: parent.width - 24; height: 34; font: Look.label }
    Label { id: first; x: 12; y: 38; width: parent.width - 24; height: 72; font: Look.note }
    Label { id: second; x: 12; y: 110; width: parent.width - 24; height: 72; font: Look.note }
}
