import Zyk.Ui

TopBarLiveMatchesBehaviour {
    id: live

    scroller: list

    Scroller { id: list; x: 10; y: 10; width: live.width - 20; height: live.height - 20; spacing: 10 }
}
