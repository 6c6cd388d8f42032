import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

MatchPreAnimationBehaviour {
    id: opening

    active: false
    blocksTaps: false
    matchTypeLabel: type.words

    component Shirt: MatchPreAnimation_ShirtRotate {
        y: opening.height * 0.4 - height / 2
        width: Math.min(460, opening.width * 0.36)
        height: width
        viewMode: PhotoShootRequester.SHIRT
    }

    SceneItem {
        id: ground

        width: opening.width
        height: opening.height

        DarkGround { anchors.fill: parent }
        Glow { x: -120; width: parent.width * 0.6; height: parent.height; colour: home.colour; strength: 0.9 }
        Glow {
            x: parent.width * 0.4 + 120; width: parent.width * 0.6; height: parent.height
            colour: away.colour; strength: 0.9
        }
    }
    Shirt { id: shirtHome }
    Shirt { id: shirtAway }
    SceneItem {
        id: versus

        x: (opening.width - width) / 2
        y: opening.height * 0.4 - height / 2
        width: 240
        height: 200

        Glow { anchors { fill: parent; margins: -80 } strength: 0.5 }
        Label {
            anchors.fill: parent; align: Label.Align.Center; font: Look.face(true, 150); isOutlined: true; text: "VS"
        }
    }
    SceneItem {
        id: labels

        width: opening.width
        height: opening.height

        Chip { id: type; anchors.horizontalCenter: parent.horizontalCenter; y: 130; colour: Look.white }
        OpeningClub { id: home; x: opening.width / 4 - width / 2 + 10; y: opening.height - 190 }
        OpeningClub { id: away; x: opening.width * 3 / 4 - width / 2 - 10; y: opening.height - 190; isRight: true }
    }
}
