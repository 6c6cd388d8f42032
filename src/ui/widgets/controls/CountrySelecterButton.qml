import QtQuick
import Zyk.Ui

CountrySelecterButtonBehaviour {
    width: country.width
    height: country.height
    mainButton: country

    FlagButton { id: country }
}
