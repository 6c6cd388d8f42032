import QtQuick
import Zyk.Club
import Zyk.Platform

SponsorHeadBehaviour {
    id: head

    property alias term: note.term

    implicitHeight: width * 106 / 620

    Picture { id: sponsorLogo; anchors.fill: parent }
    Label {
        id: sponsorName; x: head.height * 1.06; y: head.height * (note.text ? 0.08 : 0.16)
        width: head.width - x - head.height; height: head.height * 0.54
        font: Look.face(true, Math.max(Look.least, head.height * 0.44))
    }
    Label {
        id: note; x: sponsorName.x + 2; y: head.height * 0.56; width: sponsorName.width; height: 28; font: Look.note
    }
}
