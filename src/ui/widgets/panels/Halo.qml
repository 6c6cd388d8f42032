import QtQuick

// What a box throws around itself: its shadow, or its light.
BorderImage {
    property string sprite: "effects/shadow"

    source: "qrc:/pictures/" + sprite + ".png"  // as large on every screen; its border counts the dots of one picture
    border { left: 56; top: 56; right: 56; bottom: 56 }
}
