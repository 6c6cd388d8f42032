import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d

PlayerChangeRowBehaviour {
    id: row

    height: 50

    component Name: Label { visible: row.isFilled; width: row.width / 2 - 84; height: row.height }

    Plate { anchors.fill: parent; radius: 12; color: row.isFilled ? Look.raised : Look.night }
    Label {
        id: emptyText; visible: !row.isFilled; anchors.fill: parent
        align: Label.Align.Center; font: Look.tag; color: Look.rim
    }
    Portrait { id: leftFace; x: 8; y: 4; width: 42; backgroundColor: Look.night }
    Name { id: leftText; x: 58; font: Look.label }
    Picture { id: icon; anchors.centerIn: parent; width: 36; height: 36 }
    Name { id: rightText; x: row.width / 2 + 26; align: Label.Align.Right; font: Look.label }
    Portrait { id: rightFace; x: row.width - width - 8; y: 4; width: 42; backgroundColor: Look.night }
}
