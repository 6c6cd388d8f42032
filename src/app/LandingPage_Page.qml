import QtQuick
import Zyk.App
import Zyk.Ui

LandingPage_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        LandingPage_Slide { width: 1280; height: 720 }
    }
}
