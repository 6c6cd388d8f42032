import QtQuick
import Zyk.App
import Zyk.Ui

AccountClosing_ModalContentBehaviour {
    width: 1280
    height: 720
    mainLabel: question.words
    confirmButton: question.yes
    cancelButton: question.no
    closeButton: question.close

    QuestionPanel {
        id: question

        anchors.centerIn: parent
        yesTerm: "Misc/Buttons/Okay"
        yesKind: "danger"
    }
}
