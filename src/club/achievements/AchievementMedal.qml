import Zyk.Club
import Zyk.Platform

AchievementMedalBehaviour {
    id: medal

    width: 120
    height: width

    Picture { anchors.fill: parent; sprite: "trophies/medal" + medal.level }
    Picture {
        x: parent.width * 0.3; y: parent.height * 0.3; width: parent.width * 0.4; height: width
        opacity: medal.level > 0 ? 1 : 0.75
        sprite: medal.icon
    }
}
