import QtQuick
import Zyk.Platform
import Zyk.Ui

// A message of several lines brings its title in the first one.
DataError_MoadalContentBehaviour {
    id: content

    property alias sign: picture.sprite
    property alias message: errorMsg.term
    property string titleTerm: "Game/Error/Sorry"
    readonly property var parts: /^(.+?)\n+([^]+)$/.exec(errorMsg.text)

    ModalPanel {
        anchors.centerIn: parent
        width: 700
        height: 380
        titleTerm: content.titleTerm
        title: content.parts ? content.parts[1] : ""
        close.active: false
        buttons: MainButton { id: buttonClose; width: 280; kind: "go"; term: "Misc/Buttons/Okay" }

        Label { id: errorMsg; visible: false }
        Picture {
            id: picture; anchors.verticalCenter: parent.verticalCenter; x: 10; width: 110; height: 110
            sprite: "icons/warning"
        }
        Label {
            anchors { fill: parent; leftMargin: 146 }
            wraps: true
            font: Look.face(false, 26)
            text: content.parts ? content.parts[2] : errorMsg.text
        }
    }
}
