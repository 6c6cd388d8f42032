import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubSettings_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 680 : 640
    readonly property real half: (room.width - sideWidth - Look.gap) / 2

    profilePicture: face
    buttonUpload: upload
    labelManagerNameActual: managerName.value
    buttonEditName: managerName
    nationality: nationality.value
    buttonEditNationality: nationality
    labelClubID: clubId
    clubNameEntry: clubName.value
    clubCityEntry: clubName.note
    clubNameEdit: clubName
    clubCity: city.value
    clubCityEdit: city
    clubCountry: country.value
    countryPrice: country.price
    clubCountryEdit: country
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
        PlayerModel { id: player; x: (parent.width - width) / 2; y: 4; width: parent.height - 96; height: parent.height - 96; viewMode: PhotoShootRequester.FULL }
        ButtonClickBehaviour { id: tap; width: parent.width; height: parent.height - 90; takesTaps: true }
        MainButton { id: button; x: 7; y: parent.height - height; width: parent.width - 14; height: 76; icon: "icons/pencil" }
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

                    ProfilePicture { id: face; anchors.fill: parent; isRound: true }
                }
                IconButton { id: upload; x: frame.width - 60; y: frame.y + frame.height - 60; width: 64; height: 64; sign: "icons/camera"; signSize: 44 }
                SettingsEntry { id: managerName; x: frame.width + 18; width: parent.width - x; height: parent.height / 2; term: "Users/Manager Name" }
                SettingsEntry { id: nationality; x: managerName.x; y: parent.height / 2; width: managerName.width; height: managerName.height; isEven: true; term: "Users/Nationality" }
            }
            Panel {
                y: manager.y + manager.height + Look.gap
                width: slide.sideWidth
                height: room.height - y
                inset: 14
                isOwn: true
                term: "Clubs/Club"

                Label { id: clubId; x: parent.width - width; y: -44; height: 34; font: Look.note; color: Look.quiet }
                SettingsEntry { id: clubName; width: parent.width; height: parent.height / 3 }
                SettingsEntry { id: city; y: parent.height / 3; width: parent.width; height: clubName.height; isEven: true; term: "Clubs/City" }
                SettingsEntry { id: country; y: parent.height / 3 * 2; width: parent.width; height: clubName.height; term: "Clubs/Country" }
            }
            Kit { id: home; x: slide.sideWidth + Look.gap; colour: Look.club; term: "Clubs/Home kit" }
            Kit { id: away; x: home.x + slide.half; colour: Look.plain; term: "Clubs/Away kit" }
        }
    }
}
