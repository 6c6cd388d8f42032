import QtQuick
import Zyk.FirstSteps

TeamSelectConfirmSelection_ModalContentBehaviour {
    ConfirmClub { id: confirm; anchors.fill: parent }
}
