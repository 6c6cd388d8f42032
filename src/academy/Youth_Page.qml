import Zyk.Academy
import Zyk.Ui

Youth_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Youth_Slide {}
    }
}
