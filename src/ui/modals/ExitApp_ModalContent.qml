import QtQuick
import Zyk.Ui

ExitApp_ModalContentBehaviour {
    textLabel: question.words
    exitBtn: question.yes
    cancelBtn: question.no
    buttonClose: question.close

    QuestionPanel { id: question; anchors.centerIn: parent; yesTerm: "Game/Quit/Title"; yesKind: "plain" }
}
