import QtQuick
import Zyk.Ui

LanguageButtonBehaviour {
    id: row

    FlagButton { id: buttonLeft; width: (row.width - 14) / 2 }
    FlagButton { id: buttonRight; x: (row.width + 14) / 2; width: buttonLeft.width }
}
