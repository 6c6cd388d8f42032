import QtQuick
import Zyk.Club
import Zyk.Platform

MatchSharesBehaviour {
    id: shares

    readonly property real least: 54  // that a number needs
    readonly property real each: (width - 6 - 3 * least) / Math.max(1, won + drawn + lost)

    component Share: Column {
        id: share

        property int count
        property color colour
        property alias term: name.term

        width: shares.won + shares.drawn + shares.lost === 0 ? (shares.width - 6) / 3 :
            shares.least + shares.each * count

        Plate {
            width: parent.width
            height: 48
            radius: 10
            color: share.colour

            Label {
                anchors.fill: parent
                align: Label.Align.Center; font: Look.heading; color: Look.inkOn(share.colour); text: share.count
            }
        }
        Label {
            id: name; width: parent.width; height: 26; align: Label.Align.Center; font: Look.note; color: Look.quiet
        }
    }

    Row {
        spacing: 3

        Share { count: shares.won; colour: Look.go; term: "Tournaments/won.abbr" }
        Share { count: shares.drawn; colour: Look.quiet; term: "Tournaments/drawn.abbr" }
        Share { count: shares.lost; colour: Look.danger; term: "Tournaments/lost.abbr" }
    }
}
