import Zyk.Community
import Zyk.Ui

InboxCompose_PageBehaviour {
    row: row

    UI_Page {
        id: row

        ComposeMessage_Slide {}
    }
}
