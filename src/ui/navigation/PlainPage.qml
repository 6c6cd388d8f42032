import Zyk.Ui

OrvanePage {
    UI_Page { id: row }
}
