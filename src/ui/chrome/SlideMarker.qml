import QtQuick
import Zyk.Platform
import Zyk.Ui

SlideMarkerBehaviour {
    height: Look.topBar

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 6; radius: 3; color: Look.raised }
}
