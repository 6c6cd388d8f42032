import QtQuick
import Zyk.Shop
import Zyk.Ui

StarBehaviour {
    id: star

    clip: true  // nothing of him shows between the goods

    TeamFigures {
        id: team
        hasMates: false; x: (parent.width - width) / 2 + 28; y: star.height * 0.03; width: height
        height: star.height * 1.28
    }
}
