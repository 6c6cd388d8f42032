import Zyk.Ui

ShowMoreCellViewBehaviour {
    buttonShowMore: more

    MainButton {
        id: more

        anchors.centerIn: parent
        width: 300
        height: 64
        buttonColor: MainButton.Black
    }
}
