import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubSettings_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 680 : 640
    readonly property real half: (room.width - sideWidth - Look.gap) / 2

    labelManagerNameActual: buttonEditName.value
    nationality: buttonEditNationality.value
    clubNameEntry: clubNameEdit.value
    clubCityEntry: clubNameEdit.note
    clubCity: clubCityEdit.value
    clubCountry: clubCountryEdit.value
    countryPrice: clubCountryEdit.price
    primaryKit: home.player
    secondaryKit: away.player
    primaryKitTap: home.tap
    secondaryKitTap: away.tap
    editHomeKit: home.button
    editAwayKit: away.button

    component Kit: Item {
        id: kit

        property alias term: button.term
        property alias colour: light.colour
        readonly property alias player: player
        readonly property alias tap: tap
        readonly property alias button: button

        width: slide.half
        height: room.height

        Glow { id: light; x: -60; width: parent.width + 140; height: parent.height; strength: 0.8 }
        PlayerModel {
            id: player; x: (parent.width - width) / 2; y: 14; width: parent.height - 106; height: parent.height - 106
            viewMode: PhotoShootRequester.FULL
        }
        ButtonClickBehaviour { id: tap; width: parent.width; height: parent.height - 90; takesTaps: true }
        MainButton {
            id: button; x: 7; y: parent.height - height; width: parent.width - 14; height: 76; icon: "icons/pencil"
        }
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/settings"

        PageRoom {
            id: room

            Panel {
                id: manager

                y: 68  // below the tabs
                width: slide.sideWidth
                height: (room.height - y - Look.gap) * 0.45
                inset: 14

                RoundFrame {
                    id: frame

                    y: (parent.height - height) / 2
                    width: Math.min(parent.height, 250)
                    frame: Look.club

                    ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
                }
                IconButton {
                    id: buttonUpload; x: frame.width - 60; y: frame.y + frame.height - 60; width: 64; height: 64
                    sign: "icons/camera"; signSize: 44
                }
                SettingsEntry {
                    id: buttonEditName; x: frame.width + 18; width: parent.width - x; height: parent.height / 2
                    term: "Users/Manager Name"
                }
                SettingsEntry {
                    id: buttonEditNationality; x: buttonEditName.x; y: parent.height / 2; width: buttonEditName.width
                    height: buttonEditName.height
                    isEven: true; term: "Users/Nationality"
                }
            }
            Panel {
                y: manager.y + manager.height + Look.gap
                width: slide.sideWidth
                height: room.height - y
                inset: 14
                isOwn: true
                term: "Clubs/Club"

                Label {
                    id: labelClubID; x: parent.width - width; y: -44; height: 34; font: Look.note; color: Look.quiet
                }
                SettingsEntry { id: clubNameEdit; width: parent.width; height: parent.height / 3 }
                SettingsEntry {
                    id: clubCityEdit; y: parent.height / 3; width: parent.width; height: clubNameEdit.height
                    isEven: true; term: "Clubs/City"
                }
                SettingsEntry {
                    id: clubCountryEdit; y: parent.height / 3 * 2; width: parent.width; height: clubNameEdit.height
                    term: "Clubs/Country"
                }
            }
            Kit { id: home; x: slide.sideWidth + Look.gap; colour: Look.club; term: "Clubs/Home kit" }
            Kit { id: away; x: home.x + slide.half; colour: Look.plain; term: "Clubs/Away kit" }
            MainButton {
                id: clubChange; x: away.x + 7; width: slide.half - 14; height: Look.touch
                kind: "quiet"; term: "Clubs/FanSection/Change club"
            }
        }
    }
}
