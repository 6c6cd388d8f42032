import QtQuick
import Zyk.Club
import Zyk.Ui

NegotiationGame_PageBehaviour {
    row: row

    UI_Page {
        id: row

        MinigameHandshake {}
    }
}
