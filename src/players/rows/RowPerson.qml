import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

// The player of a row: his face, his name, and whether he retires.
Item {
    id: person

    property int rarity: 0
    readonly property alias face: face
    readonly property alias firstName: firstName
    readonly property alias surname: surname
    readonly property alias retires: retires

    Plate { x: -12; y: 8; width: 7; height: parent.height - 16; radius: 3; color: Look.rarities[person.rarity] }
    Portrait {
        id: face; x: 2; y: (parent.height - height) / 2; width: 62
        frame: Look.rarities[person.rarity]; backgroundColor: Look.night
    }
    Label {
        id: firstName; visible: !retires.visible; x: 76; y: 6; width: person.width - 84; height: 24
        font: Look.note; color: Look.quiet
    }
    Label { id: surname; x: 76; y: 28; width: person.width - 84; height: 34; font: Look.heading }
    Label {
        id: retires; x: 76; y: 6; width: person.width - 84; height: 24
        font: Look.tag; color: Look.reward; term: "Players/Retires"
    }
}
