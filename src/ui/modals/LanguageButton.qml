import QtQuick
import Zyk.Ui

LanguageButtonBehaviour {
    id: row

    height: 75

    FlagButton { id: buttonLeft; width: (row.width - 14) / 2 }
    FlagButton { id: buttonRight; x: (row.width + 14) / 2; width: buttonLeft.width }
}
