import QtQuick
import Zyk.MatchScreens

ClubNotesBehaviour {
    id: notes

    property bool isRight: false

    Grid {
        id: rows

        x: notes.isRight ? notes.width - width : 0
        columns: 1
        rowSpacing: 6
        horizontalItemAlignment: notes.isRight ? Grid.AlignRight : Grid.AlignLeft
    }
}
