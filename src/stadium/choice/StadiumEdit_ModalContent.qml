import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

StadiumEdit_ModalContentBehaviour {
    buttonClose: panel.close

    component Caption: Label { width: mainView.each; height: 28; font: Look.note; color: Look.quiet }
    component Framed: Item { Rectangle { anchors { fill: parent; margins: -4 } radius: 6; color: Look.ink } }

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1040
        height: 640
        titleTerm: "Clubs/Stadiums/stadium"
        buttons: [
            MainButton { id: buttonCancel; width: 260; height: 68; kind: "quiet"; term: "Misc/Buttons/Cancel" },
            MainButton { id: buttonConfirm; width: 260; height: 68; kind: "go"; term: "Misc/Buttons/Confirm" }
        ]

        SceneItem {
            id: mainView

            readonly property real each: (width - 26) / 2

            anchors.fill: parent

            WriteField { id: nameField; width: mainView.each; height: 102; term: "Clubs/Stadium name"; most: 40 }
            WriteField {
                id: cityField; x: mainView.each + 26; width: mainView.each; height: 102; term: "Clubs/City"; most: 40
            }
            Label { id: mistake; y: 104; width: parent.width; height: 32; font: Look.tag; color: Look.reward }
            Caption { y: 138; term: "Clubs/Stadium/Roof" }
            MainButton { id: buttonRoofType; y: 168; width: mainView.each; height: 64 }
            Caption { y: 240; term: "Clubs/Stadium/Surroundings" }
            MainButton { id: buttonEnvironment; y: 270; width: mainView.each; height: 64 }
            Caption { y: 342; term: "Clubs/Color" }
            ColorChip { id: buttonMainColor; y: 374; width: (mainView.each - Look.gap) / 2; height: 64 }
            ColorChip {
                id: buttonSecondaryColor; x: width + Look.gap; y: 374; width: buttonMainColor.width; height: 64
            }
            Framed {
                x: cityField.x; y: 142; width: mainView.each; height: 296
                StadiumPicture { id: picture; anchors.fill: parent }
            }
        }
        StadiumChoice { id: selectionScreen; y: -10; width: parent.width; height: 540 }
        SceneItem {
            id: colorPanel

            width: parent.width
            height: 530

            ColorPicker { id: colorPicker; width: mainView.each; height: 430 }
            Framed {
                x: cityField.x; width: mainView.each; height: 430
                StadiumPicture { id: paintedPicture; anchors.fill: parent }
            }
            MainButton {
                id: buttonConfirmColor; y: 450; width: parent.width; height: 74
                kind: "go"; term: "Clubs/Take this colour"
            }
        }
    }
}
