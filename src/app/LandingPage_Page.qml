import QtQuick
import Zyk.App
import Zyk.Ui

LandingPage_PageBehaviour {
    row: row

    UI_Page {
        id: row

        LandingPage_Slide {}
    }
}
