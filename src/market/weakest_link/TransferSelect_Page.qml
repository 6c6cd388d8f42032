import Zyk.Market
import Zyk.Ui

TransferSelect_PageBehaviour {
    row: row

    UI_Page {
        id: row

        TransferSelect_Slide {}
    }
}
