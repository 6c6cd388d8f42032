import QtQuick
import Zyk.Ui

ModalBehaviour {
    anchors.fill: parent
    shade: shade

    ModalShade { id: shade; opacity: 0 }
}
