import QtQuick

// What a box throws around itself: its shadow, or its light.
BorderImage {
    property string sprite: "effects/shadow"

    source: "image://pictures/" + sprite
    border { left: 56; top: 56; right: 56; bottom: 56 }
}
