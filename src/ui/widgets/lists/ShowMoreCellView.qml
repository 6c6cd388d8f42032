import Zyk.Ui

ShowMoreCellViewBehaviour {
    buttonShowMore: buttonShowMore

    MainButton { id: buttonShowMore; anchors.centerIn: parent; kind: "quiet" }
}
