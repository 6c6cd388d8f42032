import QtQuick
import Zyk.Ui

CountrySelecterButtonBehaviour {
    implicitWidth: mainButton.implicitWidth
    implicitHeight: mainButton.implicitHeight

    FlagButton { id: mainButton; anchors.fill: parent }
}
