import Zyk.Ui

TopBarLiveMatchesBehaviour {
    id: live

    Scroller { id: scroller; x: 10; y: 10; width: live.width - 20; height: live.height - 20; spacing: 10 }
}
