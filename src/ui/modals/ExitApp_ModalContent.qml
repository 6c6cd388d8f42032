import QtQuick
import Zyk.Ui

ExitApp_ModalContentBehaviour {
    id: content

    textLabel: question.words
    exitBtn: question.yes
    cancelBtn: question.no
    buttonClose: question.close

    QuestionPanel {
        id: question

        anchors.centerIn: parent
        titleTerm: "Game/Quit/Title"
        words.term: "Game/Quit/Question"
        yesTerm: "Game/Quit/Title"
        yesColor: ButtonColor.Red
    }
}
