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
            isBold: true
            fontSize: 20
            smallestFontSize: 14
            color: index === head.sorted ? "white" : "#8fd8cf"
            term: modelData.term
        }
    }
}
