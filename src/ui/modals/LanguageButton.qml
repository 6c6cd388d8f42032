import QtQuick
import Zyk.Ui

LanguageButtonBehaviour {
    id: row

    buttonLeft: first
    buttonRight: second

    FlagButton { id: first; width: (row.width - 14) / 2 }
    FlagButton { id: second; x: (row.width + 14) / 2; width: first.width }
}
