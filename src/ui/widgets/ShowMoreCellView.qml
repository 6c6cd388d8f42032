import Zyk.Ui

ShowMoreCellViewBehaviour {
    buttonShowMore: buttonShowMore

    MainButton {
        id: buttonShowMore

        anchors.centerIn: parent
        width: 300
        height: 64
        buttonColor: ButtonColor.Black
    }
}
