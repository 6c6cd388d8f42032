import QtQuick
import Zyk.FirstSteps
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

LandingPage_SlideBehaviour {
    id: slide

    team: team
    shirt: plate.shirt
    club: plate.club
    manager: plate.manager

    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: 40; width: 1000; height: 760; colour: Look.club; strength: 0.8 }
    TeamFigures { id: team; x: (parent.width - width) / 2 + (Look.isWide ? 0 : 100); y: slide.height - 92 - height; width: height; height: slide.height * 0.74 }
    ClubPlate { id: plate; x: (parent.width - width) / 2; y: slide.height - 108; width: team.width * 1.45; height: 84 }
}
