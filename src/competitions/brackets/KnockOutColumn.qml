import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

KnockOutColumnBehaviour {
    id: column

    readonly property color colour: isCurrent ? Look.white : Look.night

    Slant { width: column.width - 44; height: 44; colour: column.colour; low: colour }
    Label {
        id: header; x: 50; width: column.width - 144; height: 44
        align: Label.Align.Center; font: Look.label; color: Look.inkOn(column.colour)
    }
    Scroller {
        id: list; y: 52; width: column.width; height: column.height - y; movement: ScrollView.Clamped; overhang: 220
    }
}
