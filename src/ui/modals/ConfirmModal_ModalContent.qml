import QtQuick
import Zyk.Ui

ConfirmModal_ModalContentBehaviour {
    mainLabel: question.words
    confirmButton: question.yes
    cancelButton: question.no
    closeButton: question.close

    QuestionPanel { id: question; anchors.centerIn: parent; yesTerm: "Misc/Buttons/Confirm" }
}
