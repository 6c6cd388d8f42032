import QtQuick
import Zyk.Ui

Modal_StaffBehaviour {
    id: host

    anchors.fill: parent
    active: false
    takesTaps: true
    contentContainer: contentContainer

    ModalShade {}
    ModalContainer { id: contentContainer }
}
