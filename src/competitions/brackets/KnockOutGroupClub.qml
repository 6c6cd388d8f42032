import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

KnockOutGroupClubBehaviour {
    id: place

    property bool goesOn: false

    ListRow {
        anchors.fill: parent
        isOwn: place.isOwn

        Plate {
            visible: place.goesOn && !place.isOwn; x: -14; y: 6; width: 6; height: parent.height - 12
            radius: 3; color: Look.go
        }
        ShirtPicture { id: shirt; x: -2; anchors.verticalCenter: parent.verticalCenter; width: 42; height: 42 }
        Label {
            id: clubName; x: 48; y: parent.height / 2 - 27; width: parent.width - 160; height: 29
            font: Look.label; color: place.isOwn ? Look.own : place.goesOn ? Look.white : Look.quiet
        }
        Label {
            id: managerName; x: 48; y: parent.height / 2 + 1; width: parent.width - 160; height: 24
            font: Look.note; color: place.isOwn ? Look.own : Look.quiet
        }
        Label {
            id: difference; x: parent.width - 104; width: 56; height: parent.height
            align: Label.Align.Center; color: Look.quiet
        }
        Label {
            id: points; x: parent.width - 48; width: 56; height: parent.height
            align: Label.Align.Center; font: Look.heading
        }
    }
}
