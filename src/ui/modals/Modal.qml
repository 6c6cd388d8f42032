import QtQuick
import Zyk.Ui

ModalBehaviour {
    id: host

    anchors.fill: parent
    active: false
    takesTaps: true
    contentContainer: contentContainer

    ModalShade {}
    ModalContainer { id: contentContainer }
}
