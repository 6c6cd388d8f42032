import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

TrophyCountBehaviour {
    id: trophy

    property alias sprite: cup.sprite
    property string term
    property bool hasThird: false

    component Medals: Row {
        id: medals

        property string sprite
        property int count

        Picture { width: 48; height: 48; sprite: medals.sprite; opacity: medals.count > 0 ? 1 : 0.4 }
        Label { height: 48; font: Look.heading; color: medals.count > 0 ? Look.white : Look.quiet; text: medals.count }
    }

    Glow {
        x: cup.x - 60; y: cup.y - 40; width: cup.width + 120; height: cup.height + 60
        colour: trophy.won > 0 ? Look.reward : Look.white; strength: trophy.won > 0 ? 0.5 : 0.2
    }
    Picture {
        id: cup

        y: parent.height - height - 44
        width: height * 0.9
        height: Math.min(parent.height - 62, parent.width * 0.56)
        opacity: trophy.won > 0 ? 1 : 0.35  // never won
    }
    Column {
        x: cup.width + 12
        y: parent.height - height - 58

        Label {
            height: 74; font: Look.face(true, 76); color: trophy.won > 0 ? Look.reward : Look.quiet; text: trophy.won
        }
        Row {
            spacing: 10

            Medals { sprite: "trophies/second"; count: trophy.second }
            Medals { visible: trophy.hasThird; sprite: "trophies/third"; count: trophy.third }
        }
    }
    Label {
        x: 8; y: parent.height - height - 5; width: parent.width - 16; height: 46
        font: Look.label; color: PageClub.ink; term: trophy.term
    }
}
