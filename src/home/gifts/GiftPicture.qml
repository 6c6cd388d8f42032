import QtQuick
import Zyk.Platform

// A player or a surprise. It pops up, and bounces every five seconds.
SceneItem {
    id: gift

    property bool isPlayer: false

    Picture {
        anchors.fill: parent
        sprite: gift.isPlayer ? "cards/back" : "shop/gift"

        SequentialAnimation on scale {
            NumberAnimation { from: 0; to: 1; duration: 400; easing.type: Easing.OutElastic }
            SequentialAnimation {
                loops: Look.calls

                PauseAnimation { duration: 4500 }
                NumberAnimation { to: 1.12; duration: 350; easing.type: Easing.InOutBack }
                NumberAnimation { to: 1; duration: 150; easing.type: Easing.InSine }
            }
        }
    }
}
