import QtQuick
import Zyk.Presentation3d
import Zyk.Ui

// The team comes running towards who looks at it.
TeamFiguresBehaviour {
    id: team

    component Runner: PlayerModel { width: height * 0.6; viewMode: PhotoShootRequester.FULL }

    Runner {
        id: second; x: team.width * 0.17 - width / 2; y: team.height * 0.1; height: team.height * 0.68
        brightness: 0.8; facing: 12
    }
    Runner {
        id: third; x: team.width * 0.83 - width / 2; y: team.height * 0.06; height: team.height * 0.62
        brightness: 0.75; facing: -14
    }
    Runner { id: captain; x: (team.width - width) / 2; height: team.height; facing: 4 }
}
