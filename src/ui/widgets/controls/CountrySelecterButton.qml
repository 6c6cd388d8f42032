import QtQuick
import Zyk.Ui

CountrySelecterButtonBehaviour {
    implicitWidth: country.implicitWidth
    implicitHeight: country.implicitHeight
    mainButton: country

    FlagButton { id: country; anchors.fill: parent }
}
