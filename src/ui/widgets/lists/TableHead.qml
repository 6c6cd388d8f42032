import QtQuick
import Zyk.Platform
import Zyk.Ui

// What stands above the columns.
TableCells {
    id: head

    height: 32

    Repeater {
        model: head.columns.columns

        Label {
            required property TableColumn modelData
            required property int index

            align: modelData.width > 0 ? Label.Align.Center : Label.Align.Left
            font: Look.note
            color: Look.quiet
            term: modelData.term
        }
    }
}
