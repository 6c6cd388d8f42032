import Zyk.Demo
import Zyk.Ui

Standings_SlideBehaviour {
    width: 1280
    height: 720
    waiting: waiting
    head: head
    scroller: scroller
    buttonFilter: buttonFilter

    Plate {
        x: 24
        y: 100
        width: 900
        height: 596

        Waiting {
            id: waiting

            anchors { fill: parent; margins: 18 }

            TableHead { id: head; anchors { left: parent.left; right: parent.right; leftMargin: 20; rightMargin: 16 } columns: StandingsColumns {} }
            Scroller { id: scroller; anchors { fill: parent; topMargin: 36 } }
        }
    }
    MainButton { id: buttonFilter; x: 960; y: 620; text: "Top 3" }
}
