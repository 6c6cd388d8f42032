import Zyk.Market
import Zyk.Ui

Transfer_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Transfer_Slide {}
    }
}
