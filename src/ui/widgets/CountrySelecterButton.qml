import QtQuick
import Zyk.Ui

CountrySelecterButtonBehaviour {
    width: mainButton.width
    height: mainButton.height
    mainButton: country

    FlagButton { id: country }
}
