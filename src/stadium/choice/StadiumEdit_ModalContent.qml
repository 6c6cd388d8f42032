import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

StadiumEdit_ModalContentBehaviour {
    buttonClose: panel.close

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
            WriteField { id: cityField; x: mainView.each + 26; width: mainView.each; height: 102; term: "Clubs/City"; most: 40 }
            Label { id: mistake; y: 104; width: parent.width; height: 32; font: Look.tag; color: Look.reward }
            Label { y: 138; width: mainView.each; height: 30; font: Look.note; color: Look.quiet; term: "Clubs/Stadium/Roof" }
            MainButton { id: buttonRoofType; y: 170; width: mainView.each; height: 74 }
            Label { x: cityField.x; y: 138; width: mainView.each; height: 30; font: Look.note; color: Look.quiet; term: "Clubs/Stadium/Surroundings" }
            MainButton { id: buttonEnvironment; x: cityField.x; y: 170; width: mainView.each; height: 74 }
            Label { y: 262; width: parent.width; height: 30; font: Look.note; color: Look.quiet; term: "Clubs/Color" }
            ColorChip { id: buttonMainColor; y: 296; width: mainView.each; height: 74 }
            ColorChip { id: buttonSecondaryColor; x: cityField.x; y: 296; width: mainView.each; height: 74 }
        }
        StadiumChoice { id: selectionScreen; y: -10; width: parent.width; height: 540 }
        SceneItem {
            id: colorPanel

            width: parent.width
            height: 530

            ColorPicker { id: colorPicker; width: parent.width; height: 430 }
            MainButton { id: buttonConfirmColor; y: 450; width: parent.width; height: 74; kind: "go"; term: "Clubs/Take this colour" }
        }
    }
}
