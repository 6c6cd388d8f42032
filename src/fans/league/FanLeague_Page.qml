import Zyk.Fans
import Zyk.Ui

FanLeague_PageBehaviour {
    row: row

    UI_Page {
        id: row

        FanLeague_Slide {}
    }
}
