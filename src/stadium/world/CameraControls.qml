import QtQuick
import Zyk.Stadium
import Zyk.Ui

// A cross of arrows with both zoom buttons beside it.
CameraControlsBehaviour {
    id: controls

    readonly property real step: 62

    width: 4 * step
    height: 2 * step

    IconButton { id: buttonLeft; y: controls.step; sign: "icons/back" }
    IconButton { id: buttonUp; x: controls.step; sign: "icons/expandPanelCollapse" }
    IconButton { id: buttonDown; x: controls.step; y: controls.step; sign: "icons/expandPanelExpand" }
    IconButton { id: buttonRight; x: 2 * controls.step; y: controls.step; sign: "icons/singleArrow" }
    IconButton { id: buttonZoomIn; x: 3 * controls.step + 6; sign: "icons/zoomIn" }
    IconButton { id: buttonZoomOut; x: 3 * controls.step + 6; y: controls.step; sign: "icons/zoomOut" }
}
