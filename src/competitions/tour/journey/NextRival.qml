import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

NextRivalBehaviour {
    id: hero

    Glow { width: 620; height: 460; x: (hero.width - width) / 2; y: -40; strength: 0.35 }
    TeamFigures {
        id: team

        x: 20
        y: hero.height - 150 - height
        width: hero.width - 40
        height: Math.min(hero.height - 126, hero.width * 0.84)  // on tablets, too, nobody stands before the next stop
        isRight: true
        isWhole: true
        mateSize: 0.78
    }
    Slant { width: hero.width; height: 74; y: hero.height - 150; colour: hero.colour }
    ShirtPicture { id: shirt; x: 30; y: hero.height - 149; width: 72; height: 72 }
    Label {
        id: clubName; x: 108; y: hero.height - (managerName.text ? 147 : 132); width: hero.width - 140; height: 38
        font: Look.heading; color: Look.inkOn(hero.colour)
    }
    Label {
        id: managerName; x: 108; y: hero.height - 112; width: hero.width - 140; height: 28
        font: Look.note; color: Look.inkOn(hero.colour)
    }
    MainButton {
        id: buttonKickOff; x: (hero.width - width) / 2; y: hero.height - height; width: 300; height: 80
        kind: isInteractable ? "go" : "quiet"; icon: "icons/ball"; pulses: isInteractable; isFinal: true
    }
}
