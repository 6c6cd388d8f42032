import QtQuick
import Zyk.Platform
import Zyk.Ui

// "Skip this quest? A new one will take its place later." The question is the title, the rest lies below it, with a yes
// and a no. A short question is the title alone.
ModalPanel {
    id: panel

    property alias words: whole
    property alias yes: yesButton
    property alias yesTerm: yesButton.term
    property alias yesKind: yesButton.kind
    property alias no: noButton
    readonly property var parts: /^([^.!?؟;]+(?:[!?؟;]|(?=\.)))\.?\s+(.+)$/.exec(whole.text)

    readonly property bool isTitleAlone: !parts && whole.text.length < 36

    width: 700
    height: isTitleAlone ? 220 : 380
    title: parts ? parts[1] : isTitleAlone ? whole.text : ""
    buttons: [
        MainButton { id: noButton; width: 260; term: "Misc/Buttons/Cancel"; kind: "quiet" },
        MainButton { id: yesButton; width: 260; kind: "go"; isFinal: true }
    ]

    Label { id: whole; visible: false }
    Label {
        visible: !panel.isTitleAlone; anchors.fill: parent
        align: Label.Align.Center; wraps: true; font: Look.face(false, 26)
        text: panel.parts ? panel.parts[2] : whole.text
    }
}
