import QtQuick
import Zyk.Platform

// Holds the content of a modal. While it comes or goes it is drawn as one picture: what lies on a panel would otherwise
// mix with the page behind.
SceneItem {
    anchors.fill: parent
    layer { enabled: parent.opacity < 1; textureSize: Qt.size(Window.width, Window.height) }  // qmllint disable
}
