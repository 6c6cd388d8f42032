import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Ui

FilterButtonBehaviour {
    id: filter

    property alias term: name.term
    property string icon
    readonly property real start: icon === "" ? 0 : 62

    opacity: isInteractable ? 1 : 0.45

    SceneItem {
        id: buttonGraphics

        width: filter.width
        height: filter.height

        ListRow {
            anchors.fill: parent
            isEven: !filter.isSet
            isPressed: filter.isPressed

            Picture {
                visible: filter.icon !== ""; x: -6; y: (parent.height - height) / 2; width: 56; height: 56
                opacity: filter.isSet ? 1 : 0.6
                sprite: filter.icon
            }
            Label {
                id: name; x: filter.start; y: parent.height / 2 - 34; width: parent.width - x - 24; height: 28
                font: Look.note; color: Look.quiet
            }
            Label {
                id: labelText; x: filter.start; y: parent.height / 2 - 8; width: parent.width - x - 24; height: 40
                font: Look.heading; color: filter.isSet ? Look.white : Look.quiet
            }
            Picture {
                x: parent.width - 16; y: (parent.height - height) / 2; width: 22; height: 22
                sprite: "icons/singleArrow"
            }
        }
    }
}
