import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

TeamSelect_SlideBehaviour {
    id: slide

    readonly property real heroWidth: width - lists.width - Look.edge - Look.gap

    component Candidate: PlayerModel {
        property real place
        property real size: slide.height * 0.72

        x: slide.heroWidth * place - width / 2
        y: slide.height - 92 - height
        width: size
        height: size
        viewMode: PhotoShootRequester.UPPER_BODY
    }

    SceneItem {
        width: slide.width
        height: slide.height
        active: !celebration.visible

        Glow { x: -slide.heroWidth * 0.2; y: 20; width: slide.heroWidth * 1.5; height: 640; strength: 0.45 }
        Item {
            id: players

            Candidate { place: 0.52; size: slide.height * 0.8; brightness: 0.85 }
            Candidate { place: 0.78; size: slide.height * 0.62; facing: -12 }
            Candidate { place: 0.26; size: slide.height * 0.68; facing: 16 }
        }
        Slant {
            y: slide.height - 108; width: slide.heroWidth + 14; height: 92
            isLeftStraight: true; colour: Look.white; low: Look.quiet
        }
        Label {
            x: Look.edge; y: slide.height - 108; width: slide.heroWidth - x - 50; height: 88
            wraps: true; font: Look.title; color: Look.ink; term: "Users/Which shirt is yours"
        }
        Waiting {
            id: waiting

            x: slide.width - width - Look.edge
            y: Look.topBar + Look.gap
            width: lists.width
            height: slide.height - y - 16

            TeamSelectScrollerController { id: lists; width: Look.isWide ? 980 : 826; height: waiting.height }
        }
        StartBar { id: bar; term: "Users/Choose your club"; noteTerm: "Users/You are the new manager" }
    }
    SceneItem { id: celebration; active: false; anchors.fill: parent }
}
