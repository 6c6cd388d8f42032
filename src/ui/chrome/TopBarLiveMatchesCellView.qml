import QtQuick
import Zyk.Platform
import Zyk.Ui

TopBarLiveMatchesCellViewBehaviour {
    height: 160

    ListRow { anchors.fill: parent }
    ShirtPicture { id: shirtA; x: 14; y: 4; width: 60; height: 60 }
    ShirtPicture { id: shirtB; x: parent.width - 74; y: 4; width: 60; height: 60 }
    Label { id: labelA; x: 8; y: 62; width: 72; height: 26; align: Label.Align.Center; font: Look.label }
    Label {
        id: labelB; x: parent.width - 80; y: 62; width: 72; height: 26; align: Label.Align.Center; font: Look.label
    }
    LiveBallAnimation {  // they are playing
        x: (parent.width - width) / 2
        width: 34
        height: 34
        moveUpTo: 58
        moveDownTo: 34

        Picture { anchors.fill: parent; sprite: "icons/ball" }
    }
    MainButton {
        id: goToMatchButton; x: 10; y: 92; width: parent.width - 20; height: 56; term: "Matches/NextMatch/GoToMatch"
    }
}
