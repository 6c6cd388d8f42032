import QtQuick
import Zyk.Home
import Zyk.Ui

CancelQuestModal_ModalContentBehaviour {
    id: content

    confirmButton: question.yes
    cancelButton: question.no
    closeButton: question.close

    QuestionPanel {
        id: question

        anchors.centerIn: parent
        words.term: "Game/Quests/skipquest"
        yesTerm: "Misc/Buttons/Confirm"
    }
}
