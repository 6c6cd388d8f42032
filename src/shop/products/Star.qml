import QtQuick
import Zyk.Home
import Zyk.Shop

StarBehaviour {
    id: star

    team: team
    clip: true

    TeamFigures { id: team; hasMates: false; x: (parent.width - width) / 2; y: star.height * 0.03; width: height; height: star.height * 1.28 }
}
