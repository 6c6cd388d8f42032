import QtQuick
import Zyk.Platform

// The further the sponsor is drawn over, the more money: an arrow grows from red to green, with a heap above each
// stage.
Item {
    id: worth

    property real grown
    property bool isMirrored: false  // the arrow grows towards the same hand in every language

    NumberAnimation on grown { running: worth.visible; from: 0; to: 1; duration: 1000 }

    Plate {
        x: worth.isMirrored ? worth.width - width : 0; y: worth.height - 44
        width: Math.max(28, worth.grown * (worth.width - 44)); height: 28
        radius: 14; color: head.tint
    }
    Picture {
        id: head

        readonly property real place: worth.grown * (worth.width - 76)

        x: worth.isMirrored ? worth.width - place - width : place
        y: worth.height - 70
        width: 80
        height: 80
        sprite: "icons/play"
        tint: Qt.rgba(Look.danger.r + (Look.go.r - Look.danger.r) * worth.grown,
                      Look.danger.g + (Look.go.g - Look.danger.g) * worth.grown,
                      Look.danger.b + (Look.go.b - Look.danger.b) * worth.grown, 1)
    }
    Heap { place: -6; width: 92; sprite: "shop/cash1"; isReached: worth.grown > 0.1 }
    Heap { place: worth.width * 0.29; width: 122; sprite: "shop/cash3"; isReached: worth.grown > 0.35 }
    Heap { place: worth.width - width + 10; width: 168; sprite: "shop/cash6"; isReached: worth.grown > 0.75 }

    component Heap: Picture {
        property real place
        property bool isReached

        x: worth.isMirrored ? worth.width - place - width : place
        y: worth.height - 72 - height
        height: width * 0.83
        scale: isReached ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 200; easing.type: Easing.InOutCubic } }
    }
}
