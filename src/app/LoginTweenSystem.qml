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

        Rectangle { anchors.fill: parent; color: "white" }
    }
    component LoginButton: MainButton {
        id: button

        default property alias light: path.data

        width: 300

        Item { id: path; width: button.width; height: button.height - 6; clip: true }
    }

    width: 1280
    height: 720
    logo: sign
    theRing: ring
    facebookButton: facebook
    googleButton: google
    letmeplayButton: play
    facebookSwoosh: facebookLight
    googleSwoosh: googleLight
    letMePlaySwoosh: playLight
    backgroundImage: ground

    SceneItem {
        id: ground

        width: choice.width
        height: choice.height

        Plate { anchors.centerIn: parent; width: 920; height: 420 }
    }
    Picture { id: ring; localPosition: Qt.point(0, 0); width: 380; height: 380; sprite: "effects/glow" }
    Picture { id: sign; width: 270; height: 135; sprite: "logo" }
    LoginButton { id: facebook; y: 212; term: "Users/Facebook"; buttonColor: MainButton.Blue; Swoosh { id: facebookLight } }
    LoginButton { id: google; y: 318; term: "Users/Google"; buttonColor: MainButton.White; Swoosh { id: googleLight } }
    LoginButton { id: play; y: 424; icon: "icons/play"; term: "Misc/Buttons/Continue"; Swoosh { id: playLight } }
}
