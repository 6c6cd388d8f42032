import QtQuick
import Zyk.Competitions
import Zyk.Platform

FlagBehaviour {
    id: country

    width: isExpanded ? 126 + countryName.width : slot
    height: 84

    Behavior on width { NumberAnimation { duration: Look.calm; easing.type: Easing.InOutCirc } }

    Picture {
        id: flag; y: (country.height - height) / 2; width: country.isExpanded ? 96 : Math.min(72, country.slot - 4)
        height: width * 0.8
    }
    Label {
        id: countryName; visible: country.isExpanded; x: 108; height: country.height; font: Look.title; isOutlined: true
    }
    SceneItem {
        id: completetionStamp

        x: flag.width / 2 - 17
        y: 52
        width: 34
        height: 34

        Plate { anchors.fill: parent; radius: 17; color: Look.go; edge: Look.ink; edgeWidth: 3 }
        Label { id: pointsLabel; anchors.fill: parent; align: Label.Align.Center; font: Look.tag; color: Look.ink }
    }
}
