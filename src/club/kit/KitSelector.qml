import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

// The screen puts its buttons into the free place below the panel.
KitSelectorBehaviour {
    id: selector

    readonly property real sideWidth: Look.isWide ? 800 : 690
    default property alias buttons: buttons.data

    component Part: Tile { width: (selector.sideWidth - 2 * Look.gap) / 3; height: 190 }
    component Piece: PlayerPicture { anchors.horizontalCenter: parent.horizontalCenter; y: 4; width: 146; height: 146 }

    Glow {
        x: -120; y: -80; width: selector.width - selector.sideWidth + 200; height: selector.height + 160
        colour: Look.club; strength: 0.8
    }
    PlayerModel {  // his boots stand above the button
        id: playerModel; x: (selector.width - selector.sideWidth - Look.gap - width) / 2; width: height
        height: selector.height * 0.94
    }
    MainButton {
        id: shuffleButton; y: selector.height - height; width: 200; height: 66; icon: "icons/dice"; term: "Clubs/Mix"
    }
    Row {
        x: selector.width - width
        spacing: Look.gap

        Part { id: shirtButton; term: "Clubs/Shirt"; Piece { id: shirt; photoType: PhotoShootRequester.SHIRT } }
        Part { id: shortsButton; term: "Clubs/Shorts"; Piece { id: shorts; photoType: PhotoShootRequester.SHORTS } }
        Part { id: socksButton; term: "Clubs/Socks"; Piece { id: socks; photoType: PhotoShootRequester.SOCKS } }
    }
    KitSelectonPanel {
        id: panel; x: selector.width - width; y: 190 + Look.gap; width: selector.sideWidth
        height: selector.height - y - 92
    }
    Item { id: buttons; x: selector.width - width; y: selector.height - height; width: selector.sideWidth; height: 80 }
}
