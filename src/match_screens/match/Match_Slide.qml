import QtQuick
import Zyk.Match3d
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

Match_SlideBehaviour {
    id: slide

    property real side: 0  // room that the page takes at the right, once the match is over
    readonly property real notesAt: side > 0 ? 174 : 106

    Picture {
        y: 40
        width: slide.width
        height: slide.height - y
        sprite: "backgrounds/BG_Stadium_Lit"
        fit: Picture.Fit.Cover
        loadsLater: true
    }
    BlitzHolder {
        id: flashes

        active: false
        y: 110
        width: slide.width - slide.side
        height: slide.height * 0.3

        Repeater {
            model: 16

            Picture {
                required property int index

                x: flashes.width * (index * 0.381 % 1) - width / 2
                y: flashes.height * (index * 0.617 % 1) - height / 2
                width: 64 + index % 4 * 14
                height: width
                sprite: "effects/flash"
            }
        }
    }
    MatchFigures { id: figures; width: slide.width - slide.side; height: slide.height }
    ClipScreen {  // nobody's head behind the score
        id: rendertexture; playsOn: true; y: 88; width: slide.width; height: slide.height - y
    }
    Rectangle {
        anchors.bottom: parent.bottom
        width: slide.width
        height: 220
        gradient: Gradient {
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 1; color: Qt.alpha(Look.ink, 0.85) }
        }
    }
    ClubNotes { id: homeNotes; x: Look.edge; y: slide.notesAt; width: 400 }
    ClubNotes {
        id: awayNotes; x: slide.width - slide.side - width - Look.edge; y: slide.notesAt; width: 400; isRight: true
    }
    ConfettiController { id: confetti }
    MatchEffectView { id: effects; width: slide.width; height: slide.height }
    CommentaryPlate {
        id: commentary; x: Look.edge + 392; y: slide.height - height - 16; width: buttons.x + buttons.side - x - 20
        active: false
    }
    BoosterCards { id: boosters; width: slide.width; height: slide.height }
    MinuteTimer { id: minutes; x: Look.edge; y: 260; active: false }
    MatchButtons { id: buttons; x: slide.width - width - Look.edge; y: slide.height - height - 14 }
}
