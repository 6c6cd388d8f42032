import QtQuick
import Zyk.Club
import Zyk.Presentation3d

ClubTeamBehaviour {
    id: team

    readonly property real step: width * 0.25

    active: false

    component Member: PlayerModel {
        property int place: 0

        x: (place + 0.5) * team.step - width / 2
        width: team.height
        height: team.height
        viewMode: PhotoShootRequester.UPPER_BODY
    }

    Member { id: first; brightness: 0.85; facing: 12 }
    Member { id: fourth; place: 3; brightness: 0.85; facing: -12 }
    Member { id: third; place: 2; y: 12; facing: -4 }
    Member { id: second; place: 1; y: 12; facing: 4; isCaptain: true }
}
