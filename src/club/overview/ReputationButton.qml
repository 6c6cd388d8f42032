import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ReputationButtonBehaviour {
    id: badge

    implicitWidth: mainButton.implicitWidth
    implicitHeight: Look.touch

    MainButton { id: mainButton; height: parent.height; kind: "quiet"; icon: badge.sprite }
}
