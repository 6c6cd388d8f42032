import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ReputationButtonBehaviour {
    id: badge

    implicitWidth: button.implicitWidth
    implicitHeight: Look.touch
    mainButton: button

    MainButton { id: button; height: parent.height; kind: "quiet"; icon: badge.sprite }
}
