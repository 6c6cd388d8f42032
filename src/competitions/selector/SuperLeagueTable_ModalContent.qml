import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

SuperLeagueTable_ModalContentBehaviour {
    id: modal

    readonly property bool isLong: divisionCount > 6
    readonly property real divisionWidth: isLong ? 320 : 480

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: modal.isLong ? 1220 : 1040
        height: 630
        titleTerm: "Tournaments/Select league"
        buttons: MainButton { id: updateLeagueSelection; width: 320; kind: "go"; term: "Tournaments/Table" }

        ScrollView {
            id: list

            width: board.width
            height: parent.height
            content: board

            SceneItem {
                id: board

                width: divisions.width
                height: divisions.height

                Grid {
                    id: divisions

                    flow: Grid.TopToBottom
                    rows: modal.isLong ? Math.ceil(modal.divisionCount / 2) : 6
                    spacing: 8

                    Repeater {
                        model: modal.divisionCount

                        ModalButton {
                            required property int index

                            choice: modal
                            value: index + 1
                            isDivision: true
                            isChosen: value === modal.selectedDivision
                            width: modal.divisionWidth
                        }
                    }
                }
                Item {
                    readonly property int place: modal.selectedDivision - 1

                    x: Math.floor(place / divisions.rows) * (width + divisions.spacing)
                    y: place % divisions.rows * (height + divisions.spacing)
                    width: modal.divisionWidth
                    height: 56
                    clip: true

                    ButtonShine {
                        id: light; width: 200; height: 160
                        Picture { anchors.fill: parent; sprite: "effects/glow"; fit: Picture.Fit.Stretch }
                    }
                }
            }
        }
        Picture {
            visible: board.height > list.height && list.goesOn; x: list.width - 4; y: list.height - height; width: 32
            height: 32
            sprite: "icons/expandPanelExpand"
        }
        Item {
            x: (modal.isLong ? 2 * modal.divisionWidth + 8 : modal.divisionWidth) + 40
            width: parent.width - x
            height: parent.height

            Label { height: 40; font: Look.heading; term: "Tournaments/Group" }
            Grid {
                visible: !modal.isSearched
                y: 50
                columns: 7
                spacing: 4

                Repeater {
                    model: modal.isSearched ? 0 : modal.amountGroup

                    ModalButton {
                        required property int index

                        choice: modal
                        value: index + 1
                        isChosen: value === modal.selectedGroup
                    }
                }
            }
            WriteField {
                id: groupSearchInputField; visible: modal.isSearched; y: 56; width: 220; height: 68
                hints: Qt.ImhDigitsOnly
            }
            Label {
                id: maxNumberLabel; visible: modal.isSearched; y: 134; width: parent.width; height: 32
                color: Look.quiet
            }
        }
    }
}
