import QtQuick
import Zyk.Club
import Zyk.Ui

ClubOwnHub_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ClubOwnHub_Slide {}
    }
}
