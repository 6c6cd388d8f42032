import QtQuick
import Zyk.FirstSteps

ClubCreateConfirmSelection_ModalContentBehaviour {
    confirm: confirm

    ConfirmClub { id: confirm; anchors.fill: parent }
}
