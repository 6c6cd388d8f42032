import QtQuick
import Zyk.Ui

CountrySelectorBehaviour {
    id: selector

    width: 520
    height: 66

    IconButton { id: goLeft; height: selector.height; sign: "icons/back" }
    FlagButton { id: countryPopup; x: 68; width: selector.width - 136 }
    IconButton { id: goRight; x: selector.width - width; height: selector.height; sign: "icons/singleArrow" }
}
