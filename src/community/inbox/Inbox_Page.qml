import Zyk.Community
import Zyk.Ui

Inbox_PageBehaviour {
    row: row

    UI_Page {
        id: row

        Inbox_Slide {}
    }
}
