import QtQuick
import Zyk.Ui

ModalBehaviour {
    id: host

    anchors.fill: parent
    active: false
    takesTaps: true
    contentContainer: contentContainer

    ModalShade { visible: !host.isLit }
    ModalContainer { id: contentContainer }
}
