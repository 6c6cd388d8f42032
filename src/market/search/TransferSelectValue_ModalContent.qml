import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Ui

TransferSelectValue_ModalContentBehaviour {
    id: modal

    readonly property int rows: Math.max(1, Math.ceil(captions.length / 13))
    readonly property int across: Math.max(1, Math.ceil(captions.length / rows))

    playerTypes: types.buttons
    savePlayerType: save

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 1134
        height: modal.areTypes ? 540 : modal.areRarities ? 386 : 114 + 84 * modal.rows
        title: modal.title
        buttons: MainButton { id: save; width: 300; height: 72; kind: "go"; term: "Players/Apply changes" }

        Grid {
            id: figures

            columns: modal.across
            spacing: 10

            Repeater {
                model: modal.areRarities ? [] : modal.captions

                ChoiceButton {
                    required property string modelData

                    width: (panel.width - 52 - 10 * (modal.across - 1)) / modal.across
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
        PlayerTypeGrid { id: types; visible: modal.areTypes; areGoalkeepers: modal.isGoalkeeper; isFilled: modal.areTypes; width: panel.width - 52 }
    }
}
