import QtQuick
import Zyk.App
import Zyk.Ui

Connecting_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Connecting_Slide {}
    }
}
