import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

FanHeroBehaviour {
    id: hero

    readonly property real low: figure.text === "" ? 94 : 118

    Glow {
        x: -hero.width * 0.3; y: -40; width: hero.width * 1.6; height: hero.height; colour: hero.colour; strength: 0.85
    }
    Item {  // the fan is cut by the plate below
        x: -Look.edge
        y: -Look.gap
        width: hero.width + Look.edge + 40
        height: hero.height - hero.low + Look.gap
        clip: true

        Item {
            id: crowd

            x: Look.edge
            width: hero.width
            height: parent.height

            SequentialAnimation on y {  // the crowd sways
                loops: Look.calls

                NumberAnimation { to: -10; duration: Look.pulse; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: Look.pulse; easing.type: Easing.InOutSine }
            }
            PlayerModel {
                id: fan; x: (crowd.width - width) / 2; y: crowd.height + 20 - height; width: height
                height: Math.min(crowd.height * 0.92, crowd.width * 1.2)
                viewMode: PhotoShootRequester.UPPER_BODY
            }
            Scarf {
                x: (crowd.width - width) / 2; y: fan.y - height * 0.3; width: fan.width * 0.84; height: width * 0.23
                text: hero.club; colour: hero.colour; second: hero.second
            }
        }
    }
    Slant {
        x: -Look.edge; y: hero.height - height; width: hero.width + Look.edge; height: hero.low
        isLeftStraight: true; lean: 24; colour: hero.colour
    }
    Label {
        id: figure; y: hero.height - hero.low + 2; width: hero.width - 50; height: 68
        font: Look.number; color: Look.inkOn(hero.colour)
    }
    Label { id: note; y: hero.height - 46; width: hero.width - 50; height: 36; color: Look.inkOn(hero.colour) }
}
