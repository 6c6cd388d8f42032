import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

LoginTweenSystemBehaviour {
    id: choice

    component Swoosh: SceneItem {
        width: 60
        height: 64
        opacity: 0

        Rectangle { anchors.fill: parent; color: Look.white }
    }
    component LoginButton: MainButton {
        id: button

        default property alias light: path.data

        width: 300

        Item { id: path; width: button.width; height: button.height - 6; clip: true }
    }

    width: 1280
    height: 720

    SceneItem {
        id: backgroundImage

        width: choice.width
        height: choice.height

        Panel { anchors.centerIn: parent; width: 920; height: 420 }
    }
    Picture { id: theRing; localPosition: Qt.point(0, 0); width: 380; height: 380; sprite: "effects/glow" }
    Picture { id: logo; width: 270; height: 135; sprite: "logo" }
    LoginButton { id: facebookButton; y: 212; term: "Users/Facebook"; kind: "plain"; Swoosh { id: facebookSwoosh } }
    LoginButton { id: googleButton; y: 318; term: "Users/Google"; kind: "quiet"; Swoosh { id: googleSwoosh } }
    LoginButton {
        id: letmeplayButton; y: 424; sign: "icons/play"; term: "Misc/Buttons/Continue"
        Swoosh { id: letMePlaySwoosh }
    }
}
