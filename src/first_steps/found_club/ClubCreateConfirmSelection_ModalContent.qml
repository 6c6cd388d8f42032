import QtQuick
import Zyk.FirstSteps

ClubCreateConfirmSelection_ModalContentBehaviour {
    ConfirmClub { id: confirm; anchors.fill: parent }
}
