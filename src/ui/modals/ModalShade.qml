import QtQuick

// Darkens everything below a modal, as far as the widest window reaches.
Rectangle {
    anchors.centerIn: parent
    width: 3000
    height: 2000
    color: "#c4021417"
}
