import QtQuick
import Zyk.Platform
import Zyk.Ui

MenuPanelBehaviour {
    id: menu

    component Entry: Tile {
        id: tile

        property alias page: entry.page
        property alias needsFirstMatch: entry.needsFirstMatch

        width: areas.each
        height: tiles.each

        MenuEntry { id: entry; button: tile }
        Picture { visible: entry.isLocked; x: 72; y: parent.height - 56; width: 36; height: 36; sprite: "icons/lock" }
    }

    MainButtonBehaviour {
        id: buttonVoidSpaceClose

        y: Look.topBar
        width: ground.x
        height: ground.height
        playSound: false
        buttonGraphics: shade
        labelText: noWords

        SceneItem {
            id: shade

            width: buttonVoidSpaceClose.width
            height: buttonVoidSpaceClose.height

            Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.82 }
            Label { id: noWords }
        }
    }
    Rectangle {
        id: ground

        x: menu.width - width
        y: Look.topBar
        width: 994 + Look.edge
        height: menu.height - y
        color: Look.night
    }
    Column {
        id: tiles

        readonly property int rows: Math.ceil(areas.children.length / areas.columns) + 1
        readonly property real each: Math.min(168, (ground.height - 2 * Look.inset - (rows - 1) * Look.gap) / rows)

        x: ground.x + 24
        width: ground.width - 24 - Look.edge
        anchors { verticalCenter: ground.verticalCenter }
        spacing: Look.gap

        Grid {
            id: areas

            readonly property real each: (tiles.width + Look.gap) / columns - Look.gap

            columns: 3
            spacing: Look.gap

            Entry {
                page: "Page_Next_Match"; term: "Matches/NextMatch/NextMatch"; icon: "icons/nextMatch"
                slot: AlertSlot.NextMatch
            }
            Entry {
                page: "Page_Squad"; term: "Players/Squad"; icon: "icons/squad"; slot: AlertSlot.Squad
                light: menu.squadOverlay
            }
            Entry {
                page: "Page_Tactics"; term: "Players/Tactics/Tactics"; icon: "icons/tactics"; slot: AlertSlot.Tactics
            }
            Entry {
                page: "Page_Training_Redirect"; term: "Players/Training/Training"; icon: "icons/training"
                slot: AlertSlot.Training
            }
            Entry {
                page: "Page_Transfer"; term: "Players/Transfer/Transfer"; icon: "icons/transfer"
                slot: AlertSlot.Transfer
            }
            Entry { page: "Page_Youth"; term: "Players/Youth/YouthAcademy"; icon: "icons/youth"; slot: AlertSlot.Youth }
            Entry {
                page: "Page_Club_Own_Hub"
                slot: AlertSlot.Club

                ShirtPicture {
                    id: photoForShirt; x: 16; anchors.verticalCenter: parent.verticalCenter; width: parent.height * 0.6
                    height: width
                }
            }
            Entry {
                page: "Page_Tournaments"; term: "Tournaments/Tournaments"; icon: "icons/tournaments"
                slot: AlertSlot.Tournaments; needsFirstMatch: true
            }
            Entry {
                id: fans

                page: "Page_Fan_Menu"
                term: "Clubs/FanSection/Fan Section"
                icon: "icons/fans"
                slot: AlertSlot.Fans
                needsFirstMatch: true

                Repeater {  // the scarf in the fan's hands has the colours of the club that the user cheers for
                    model: menu.fanSectionScarfLayerA !== menu.fanSectionScarfLayerB ? 6 : 0

                    Rectangle {
                        required property int index
                        readonly property real icon: fans.height * 0.58
                        readonly property real share: (index + 0.5) / 6

                        x: 16 + icon * (0.097 + 0.1344 * index)
                        y: fans.height * 0.21 + icon * (0.088 + 0.244 * share * (1 - share))
                        width: icon * 0.138
                        height: icon * 0.178
                        rotation: 17 * (1 - 2 * share)
                        antialiasing: true
                        color: index % 2 ? menu.fanSectionScarfLayerB : menu.fanSectionScarfLayerA
                    }
                }
            }
        }
        Row {
            id: more

            readonly property real each: (tiles.width + Look.gap) / children.length - Look.gap

            spacing: Look.gap

            Entry { width: more.each; page: "Page_ManagerHub"; term: "Game/Overview"; icon: "icons/home" }
            Entry {
                width: more.each
                page: "Page_Inbox"; term: "Users/Inbox/Inbox"; icon: "icons/inbox"; slot: AlertSlot.Inbox
            }
            Entry {
                width: more.each
                page: "Page_Friends_Center"; term: "Users/Friends Center"; icon: "icons/friends"
                slot: AlertSlot.Friends
            }
            Tile {
                id: buttonMenuHelp; width: more.each; height: tiles.each
                term: "Game/Shop/Help"; icon: "icons/help"; slot: AlertSlot.Help
            }
            Entry {
                width: more.each
                page: "Page_Settings"; term: "Users/Settings/Settings"; icon: "icons/settings"; slot: AlertSlot.Settings
            }
        }
    }
    SceneItem {
        id: liveMatchPanel

        x: ground.x - width - Look.gap
        y: Look.topBar + Look.gap
        width: 250
        height: menu.height - y - Look.gap

        Panel { anchors.fill: parent }
        TopBarLiveMatches { id: liveMatchScroller; width: liveMatchPanel.width; height: liveMatchPanel.height }
    }
    TutorialHandController { id: tutorialArrow }
}
