import QtQuick
import Zyk.Platform
import Zyk.Ui

TableHeadBehaviour {
    id: head

    height: 32

    Repeater {
        model: head.columns.columns

        Label {
            required property TableColumn modelData
            required property int index

            align: modelData.width > 0 ? Label.Align.Center : Label.Align.Left
            font: Look.note
            color: index === head.sorted ? Look.white : Look.quiet
            term: modelData.term
        }
    }
}
