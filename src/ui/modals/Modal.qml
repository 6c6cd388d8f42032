import QtQuick
import Zyk.Ui

ModalBehaviour {
    anchors.fill: parent

    ModalShade { id: shade; opacity: 0 }
}
