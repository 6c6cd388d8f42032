import Zyk.Demo
import Zyk.Ui

Standings_SlideBehaviour {
    id: slide

    width: 1280
    height: 720
    waiting: waiting
    head: head
    scroller: scroller
    buttonFilter: buttonFilter

    Waiting {
        id: waiting

        width: slide.width
        height: slide.height
        hasPlate: true

        Plate {
            x: 24
            y: 100
            width: 900
            height: 596

            TableHead {
                id: head

                anchors { left: parent.left; right: parent.right; top: parent.top; leftMargin: 38; rightMargin: 34; topMargin: 18 }
                columns: StandingsColumns {}
            }
            Scroller { id: scroller; anchors { fill: parent; margins: 18; topMargin: 54 } }
        }
        MainButton { id: buttonFilter; x: 960; y: 620; text: "Top 3" }
    }
}
