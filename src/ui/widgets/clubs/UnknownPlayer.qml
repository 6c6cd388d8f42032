import QtQuick
import Zyk.Platform

// The outline of a player whom nobody knows yet.
Picture {
    id: somebody

    height: width * 600 / 420

    Label {
        x: 8; y: parent.height * 0.16; width: parent.width; height: parent.height * 0.2
        align: Label.Align.Center; font: Look.face(true, Math.max(Look.least, somebody.width * 0.26))
        color: Look.reward; text: "?"
    }
}
