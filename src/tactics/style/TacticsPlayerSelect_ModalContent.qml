import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerSelect_ModalContentBehaviour {
    id: question

    ModalPanel {
        anchors.centerIn: parent
        width: 760
        height: 640
        titleTerm: question.headerTerm

        Label {
            id: text_Value1; x: text_Value2.x - 120; width: 116; height: 30
            align: Label.Align.Center; font: Look.tag; color: Look.quiet
        }
        Label {
            id: text_Value2; x: parent.width - 128; width: 116; height: 30
            align: Label.Align.Center; font: Look.tag; color: Look.quiet
        }
        Scroller { id: players; y: 34; width: parent.width; height: parent.height - y }
    }
}
