import Zyk.Ui

ShowMoreCellViewBehaviour {
    height: 75

    MainButton { id: buttonShowMore; anchors.centerIn: parent; kind: "quiet" }
}
