import QtQuick

// Room for somebody behind a plate, which cuts him at the waist. At its sides he needs his arms: there it reaches to
// the
// panel or the edge of the screen that hides them. On a tablet it is higher, and he grows until his arms fill it.
Item {
    id: room

    default property alias people: figure.data
    property real shown: 0.8  // of his height
    property real span: 0.54  // of his arms, by his height; more for several
    property real middle: width / 2

    clip: true

    Item {
        id: figure

        x: room.middle - width / 2
        y: room.height - height * room.shown
        width: height
        height: Math.min(room.height / room.shown, room.width / room.span)
    }
}
