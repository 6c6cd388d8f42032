import Zyk.Shop
import Zyk.Ui

CrossPromo_PageBehaviour {
    row: row

    UI_Page {
        id: row

        CrossPromoCodes_Slide {}
    }
}
