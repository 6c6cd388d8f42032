import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Squad
import Zyk.Ui

TooManyPlayers_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 820
        height: 620
        titleTerm: "Players/Squad"
        close.visible: false
        buttons: MainButton { id: buttonClose; width: 280; height: 68; term: "Misc/Buttons/Okay" }

        Waiting {
            id: waiting

            anchors.fill: parent

            Label {
                id: amountOfPlayersToSellText; width: parent.width; height: 56
                align: Label.Align.Center; wraps: true; font: Look.heading
            }
            Row {
                id: cards

                x: (parent.width - width) / 2
                y: 78
                spacing: 46

                Repeater {
                    model: 3

                    PlayerCardController2D { sellsBelow: true }
                }
            }
        }
    }
}
