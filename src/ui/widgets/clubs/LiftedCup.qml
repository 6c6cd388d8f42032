import QtQuick
import Zyk.Platform

// In the hands of a footballer who "lifts_cup". It is drawn before him, so that his fingers cover it.
Picture {
    required property real at    // where the footballer begins
    required property real tall  // his height

    visible: sprite !== ""
    anchors.horizontalCenter: parent.horizontalCenter
    y: at + 0.145 * tall - 0.93 * height
    width: 0.53 * tall
    height: width
}
