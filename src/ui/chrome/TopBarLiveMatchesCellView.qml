import QtQuick
import Zyk.Platform
import Zyk.Ui

TopBarLiveMatchesCellViewBehaviour {
    id: cell

    labelA: labelA
    labelB: labelB
    shirtA: shirtA
    shirtB: shirtB
    goToMatchButton: goToMatchButton

    Rectangle { anchors.fill: parent; radius: 14; color: "#26a8e6dd" }
    ShirtPicture { id: shirtA; x: 12; y: 6; width: 62; height: 62 }
    ShirtPicture { id: shirtB; anchors { right: parent.right; rightMargin: 12 } y: 6; width: 62; height: 62 }
    Label { id: labelA; x: 12; y: 66; width: 62; height: 24; align: Label.Align.Center; isTitle: true; fontSize: 24; smallestFontSize: 14 }
    Label { id: labelB; anchors { right: parent.right; rightMargin: 12 } y: 66; width: 62; height: 24; align: Label.Align.Center; isTitle: true; fontSize: 24; smallestFontSize: 14 }
    MainButton { id: goToMatchButton; x: 12; y: 92; width: parent.width - 24; height: 64; term: "Matches/NextMatch/GoToMatch"; fontSize: 24 }
}
