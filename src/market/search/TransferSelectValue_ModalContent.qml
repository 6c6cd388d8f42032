import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Ui

TransferSelectValue_ModalContentBehaviour {
    id: modal

    readonly property int rows: Math.max(1, Math.ceil(captions.length / 13))
    readonly property int across: Math.max(1, Math.ceil(captions.length / rows))

    playerTypes: types.buttons

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1134
        height: modal.areTypes ? 540 : modal.areRarities ? 386 : 114 + 84 * modal.rows
        title: modal.title
        buttons: MainButton { id: savePlayerType; width: 300; height: 72; kind: "go"; term: "Players/Apply changes" }

        Flow {
            id: figures

            width: panel.width - 52
            spacing: 10

            Repeater {
                model: modal.areRarities ? [] : modal.captions

                ChoiceButton {
                    required property string modelData
                    required property int index
                    readonly property real place: Math.floor((figures.width + 10) / modal.across)
                    readonly property bool isWordAtEnd: index === modal.captions.length - 1 && isNaN(Number(modelData))
                    readonly property bool isBesideGap: (index + 1) % modal.across > 0

                    width: (isWordAtEnd && isBesideGap ? 2 : 1) * place - 10
                    text: modelData
                    colour: modal.areSkills ? Look.skill(Number(modelData)) : Look.raised
                }
            }
        }
        Row {
            id: rarities

            y: 14
            spacing: 6

            Repeater {
                model: modal.areRarities ? modal.captions : []

                RarityChoice {
                    required property string modelData
                    required property int index

                    rarity: index
                    text: modelData
                }
            }
        }
        PlayerTypeGrid {
            id: types; visible: modal.areTypes
            areGoalkeepers: modal.isGoalkeeper; isFilled: modal.areTypes; width: panel.width - 52
        }
    }
}
