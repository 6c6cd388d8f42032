import QtQuick
import Zyk.Ui

CountrySelectorBehaviour {
    id: selector

    width: 520
    height: 66
    goLeft: goLeft
    goRight: goRight
    countryPopup: countryPopup

    MainButton { id: goLeft; width: 66; height: 66; icon: "icons/back"; buttonColor: ButtonColor.Blue }
    FlagButton { id: countryPopup; x: 78; width: selector.width - 156; buttonColor: ButtonColor.Black }
    MainButton { id: goRight; x: selector.width - 66; width: 66; height: 66; icon: "icons/singleArrow"; buttonColor: ButtonColor.Blue }
}
