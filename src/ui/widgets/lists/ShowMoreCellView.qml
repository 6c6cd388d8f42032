import Zyk.Ui

ShowMoreCellViewBehaviour {
    MainButton { id: buttonShowMore; anchors.centerIn: parent; kind: "quiet" }
}
