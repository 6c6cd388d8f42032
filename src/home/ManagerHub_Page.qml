import Zyk.Home
import Zyk.Ui

ManagerHub_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ManagerHub_Slide { objectName: "hub" }
    }
}
