import QtQuick
import Zyk.App
import Zyk.Ui

Connecting_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        Connecting_Slide {}
    }
}
