import QtQuick
import Zyk.MatchScreens
import Zyk.Ui

MatchRedirectPageBehaviour {
    UI_Page {
        id: row

        Slide {
            id: slide

            Waiting { id: waiting; width: slide.width; height: slide.height; hasPlate: true }
        }
    }
}
