import QtQuick
import Zyk.Ui

// Two cannons in the lower corners, and a system2 from above.
ConfettiControllerBehaviour {
    id: confetti

    anchors.fill: parent

    ParticleSystem {
        id: system1

        anchors { left: parent.left; bottom: parent.bottom }
        sprites: ["effects/confetti1", "effects/confetti3", "effects/confetti4"]
        burst: 60
        rate: 40
        duration: 0.8
        direction: 62
        spread: 34
        speed: 1500
    }
    ParticleSystem {
        id: system2

        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: -40 }
        width: 1400
        sprites: ["effects/confetti1", "effects/confetti2", "effects/confetti3"]
        rate: 45
        duration: 2.5
        lifeTime: 4
        direction: 270
        spread: 30
        speed: 160
        gravity: 160
    }
    ParticleSystem {
        id: system3

        anchors { right: parent.right; bottom: parent.bottom }
        sprites: ["effects/confetti1", "effects/confetti3", "effects/confetti4"]
        burst: 60
        rate: 40
        duration: 0.8
        direction: 118
        spread: 34
        speed: 1500
    }
}
