import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

BonusPacks_ModalContentBehaviour {
    id: won

    RewardStage { anchors.fill: parent; light: cardReveal.light }
    SceneItem {
        id: packs

        anchors.fill: parent

        Row {
            anchors.centerIn: parent
            spacing: Look.isWide ? 80 : 20

            BonusPack { id: cashObj; thing: PrizeModel.Thing.Cash }
            BonusPack { id: creditsObj; thing: PrizeModel.Thing.Credits }
            BonusPack { id: trainingObj; thing: PrizeModel.Thing.TrainingCamp }
        }
    }
    CardReveal { id: cardReveal }
    PriceButton {
        id: buttonSellPlayer

        anchors { left: proceedButton.right; leftMargin: 60; verticalCenter: proceedButton.verticalCenter }
        width: 280
        height: 64
        kind: "quiet"
        term: "Players/Transfer/Sell"
    }
    MainButton {
        id: proceedButton

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
        width: 300
        height: 84
        kind: "go"
        term: "Misc/Buttons/Awesome"
        pulses: true
    }
}
