import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ConfirmClubBehaviour {
    id: confirm

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 960
        height: 500
        close.active: false

        Glow { x: -116; y: -90; width: 560; height: 520; colour: Look.club; strength: 0.9 }
        Glow { x: -26; y: -20; width: 380; height: 380; strength: 0.5 }
        SceneItem {
            id: tshirtModel

            x: -110
            y: -130
            width: 590
            height: 590

            PlayerPicture { id: psRequester; anchors.fill: parent; photoType: PhotoShootRequester.SHIRT }
        }
        Label {
            id: clubName; x: 436; y: -92; width: parent.width - x; height: 67; font: Look.title; color: Look.clubInk
        }
        Picture { id: countryFlag; visible: !refusal.visible; x: 436; width: 46; height: 46 }
        Label {
            id: place; visible: !refusal.visible; x: 494; y: 2; width: parent.width - x; height: 42; font: Look.heading
        }
        Label {
            id: refusal; visible: text !== ""; x: 436; y: -14; width: parent.width - x; height: 68
            wraps: true; color: Look.reward; text: confirm.clubMistake
        }
        WriteField {
            id: playerName; x: 436; y: 58; width: parent.width - x - 92; height: 112 + below
            term: "Users/Manager Name"; mistake: confirm.mistake; most: 40
        }
        IconButton {
            id: btnRandomName; x: parent.width - 80; y: 90; width: 80; height: 80; kind: "plain"; sign: "icons/reload"
        }
        Label {
            active: confirm.mistake === ""; x: 436; y: 186; width: parent.width - x; height: 60
            wraps: true; color: Look.quiet; term: "Users/The fans will sing it"
        }
        MainButton { id: btnCancel; x: 436; y: 306; width: 158; height: 76; kind: "quiet"; term: "Misc/Buttons/Cancel" }
        MainButton {
            id: btnConfirm; x: 606; y: 306; width: 302; height: 76; kind: "go"; pulses: true; term: "Users/My club"
            isFinal: true
        }
    }
}
