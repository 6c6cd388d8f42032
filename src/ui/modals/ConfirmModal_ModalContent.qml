import QtQuick
import Zyk.Ui

ConfirmModal_ModalContentBehaviour {
    id: content

    width: 1280
    height: 720
    mainLabel: question.words
    confirmButton: question.yes
    cancelButton: question.no
    closeButton: question.close

    QuestionPanel {
        id: question

        anchors.centerIn: parent
        yesTerm: "Misc/Buttons/Confirm"
    }
}
