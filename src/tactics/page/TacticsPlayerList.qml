import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerListBehaviour {
    takesTaps: true

    Panel {
        anchors.fill: parent
        isOwn: true
        inset: 12
        term: "Players/Tactics/Reserves"

        Scroller { id: tacticsScroller; anchors.fill: parent }
        Label {
            id: nobody; active: false; anchors.fill: parent
            align: Label.Align.Center; wraps: true; color: Look.quiet; term: "Players/Tactics/No reserves"
        }
    }
}
