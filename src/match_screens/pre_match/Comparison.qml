import QtQuick
import Zyk.Platform

// Something that both clubs are measured by: what it is in the middle, each club's at its side.
Item {
    id: line

    property alias term: what.term
    property bool isLarge: false
    readonly property alias home: home
    readonly property alias away: away
    property real between: 104  // for the words in the middle
    readonly property real each: (width - between) / 2

    height: isLarge ? 50 : 34

    Label {
        id: home; width: line.each; height: line.height
        align: Label.Align.Center; font: line.isLarge ? Look.title : Look.label
    }
    Label {
        id: what; x: line.each; width: line.between; height: line.height
        align: Label.Align.Center; font: Look.note; color: Look.quiet
    }
    Label {
        id: away; x: line.width - width; width: line.each; height: line.height
        align: Label.Align.Center; font: home.font
    }
}
