import Zyk.Home
import Zyk.Ui

ManagerHub_PageBehaviour {
    row: slides

    UI_Page {
        id: slides

        ManagerHub_Slide { objectName: "hub" }
    }
}
