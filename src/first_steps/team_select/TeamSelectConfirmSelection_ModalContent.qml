import QtQuick
import Zyk.FirstSteps

TeamSelectConfirmSelection_ModalContentBehaviour {
    confirm: confirm

    ConfirmClub { id: confirm; anchors.fill: parent }
}
