import QtQuick
import Zyk.Ui

CountrySelectorBehaviour {
    id: selector

    width: 520
    height: 66
    goLeft: left
    goRight: right
    countryPopup: country

    MainButton { id: left; width: 66; height: 66; icon: "icons/back"; buttonColor: MainButton.Blue }
    FlagButton { id: country; x: 78; width: selector.width - 156; buttonColor: MainButton.Black }
    MainButton { id: right; x: selector.width - 66; width: 66; height: 66; icon: "icons/singleArrow"; buttonColor: MainButton.Blue }
}
