import QtQuick
import Zyk.Shop
import Zyk.Ui

StarBehaviour {
    id: star

    clip: true

    TeamFigures { id: team; hasMates: false; x: (parent.width - width) / 2; y: star.height * 0.03; width: height; height: star.height * 1.28 }
}
