import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

Helpshift_ModalContentBehaviour {
    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 820
        height: 390
        titleTerm: "Game/What are you looking for"

        Grid {
            anchors.centerIn: parent
            columns: 2
            spacing: Look.gap

            MainButton { id: guilde; width: 370; height: 110; icon: "icons/help"; term: "Game/User Guide" }
            MainButton { id: question; width: 370; height: 110; icon: "icons/inbox"; term: "Game/Ask us a question" }
            MainButton { id: bug; width: 370; height: 110; icon: "icons/warning"; term: "Game/Report a bug" }
            MainButton { id: payment; width: 370; height: 110; icon: "icons/shop"; term: "Game/Problems with payment" }
        }
    }
}
