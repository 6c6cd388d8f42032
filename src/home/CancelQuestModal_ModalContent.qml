import QtQuick
import Zyk.Home
import Zyk.Ui

CancelQuestModal_ModalContentBehaviour {
    confirmButton: question.yes
    cancelButton: question.no

    QuestionPanel {
        id: question; anchors.centerIn: parent
        words.term: "Game/Quests/skipquest"; yesTerm: "Misc/Skip"; yesKind: "danger"
    }
}
