import QtQuick
import Zyk.Platform
import Zyk.Ui

SlideMarkerBehaviour {
    height: Look.topBar

    Plate { anchors.bottom: parent.bottom; width: parent.width; height: 6; radius: 3; color: Look.raised }
}
