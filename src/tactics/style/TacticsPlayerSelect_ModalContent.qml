import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerSelect_ModalContentBehaviour {
    id: question

    text_Value1: value1
    text_Value2: value2

    ModalPanel {
        anchors.centerIn: parent
        width: 760
        height: 640
        titleTerm: question.headerTerm

        Label { id: value1; x: value2.x - 120; width: 116; height: 30; align: Label.Align.Center; font: Look.tag; color: Look.quiet }
        Label { id: value2; x: parent.width - 128; width: 116; height: 30; align: Label.Align.Center; font: Look.tag; color: Look.quiet }
        Scroller { id: players; y: 34; width: parent.width; height: parent.height - y }
    }
}
