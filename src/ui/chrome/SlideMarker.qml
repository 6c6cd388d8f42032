import QtQuick
import Zyk.Ui

SlideMarkerBehaviour {
    height: 75

    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 6
        radius: 3
        color: ColorSwatches.TopBarSlideMarker
        opacity: 0.28
    }
}
