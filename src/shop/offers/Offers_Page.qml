import Zyk.Shop
import Zyk.Ui

Offers_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Offers_Slide {}
    }
}
