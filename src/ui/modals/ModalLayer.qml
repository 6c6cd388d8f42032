import QtQuick
import Zyk.Platform
import Zyk.Ui

// Holds one content, and takes all taps beside it. While it comes or goes it is drawn as one picture: what lies on a
// panel would otherwise mix with the page behind.
ModalLayerBehaviour {
    anchors.fill: parent
    opacity: 0
    takesTaps: true

    SceneItem {
        id: holder

        anchors.fill: parent
        layer { enabled: parent.opacity < 1; textureSize: Qt.size(Window.width, Window.height) }  // qmllint disable
    }
}
