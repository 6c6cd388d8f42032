import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubOwnHub_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 640 : 500

    PageRoom {
        id: room

        // The club's shirt in the light
        Glow {
            x: (slide.heroWidth - width) / 2; y: (room.height - height) / 2; width: 900; height: 860
            colour: Look.club; strength: 0.9
        }
        Picture {
            x: (slide.heroWidth - width) / 2; y: (room.height - height) / 2; width: 760; height: 760; opacity: 0.4
            sprite: "effects/rays"
            RotationAnimation on rotation { from: 0; to: 30; duration: 6000; easing.type: Easing.OutSine }
        }
        ShirtPicture {
            id: photoForShirt; x: (slide.heroWidth - width) / 2; y: plate.y + 26 - height
            width: Math.min(slide.heroWidth - 10, room.height - 110); height: width
        }
        Slant {
            id: plate; x: -Look.edge; y: room.height - 106; width: slide.heroWidth + Look.edge - 6; height: 92
            isLeftStraight: true
        }
        Picture { id: leagueBadge; x: 2; y: plate.y + 13; width: 66; height: 66 }
        Label {
            id: clubLabel; x: 86; y: plate.y + 8; width: slide.heroWidth - 120; height: 48
            font: Look.title; color: Look.clubInk
        }
        Label {
            id: managerLabel; x: 86; y: plate.y + 52; width: slide.heroWidth - 120; height: 28
            font: Look.note; color: Look.clubInk
        }

        SceneItem {
            id: frameObj

            readonly property real half: (width - Look.gap) / 2
            readonly property real low: (height - 2 * Look.gap) * 0.31

            x: room.width - width
            width: room.width - slide.heroWidth - Look.gap
            height: room.height

            MainButtonBehaviour {  // the club itself comes first
                id: btnOverview

                width: parent.width
                height: parent.height - 2 * frameObj.low - 2 * Look.gap
                kind: "quiet"
                buttonGraphics: glance
                labelText: overviewLabel

                SceneItem {
                    id: glance

                    width: btnOverview.width
                    height: btnOverview.height
                    scale: btnOverview.isPressed ? 0.97 : 1

                    Panel { anchors.fill: parent; inset: 0 }
                    Item {
                        anchors { fill: parent; margins: 3 }
                        clip: true

                        Glow {
                            x: parent.width - 520; y: -80; width: 560; height: parent.height + 200
                            colour: Look.club; strength: 0.9
                        }
                        ClubTeam {
                            id: team; x: glance.width - width - 16; y: parent.height - height + 18
                            width: Math.max(430, Math.min(glance.height * 2, glance.width * 0.62)); height: width * 0.5
                        }
                    }
                    Picture { x: 20; y: 20; width: 92; height: 92; sprite: "icons/club" }
                    Label {
                        id: overviewLabel; x: 24; y: parent.height - height - 16; width: team.x - 24; height: 48
                        font: Look.title; isOutlined: true
                    }
                }
            }
            Tile {
                id: btnStaff; y: frameObj.height - 2 * frameObj.low - Look.gap; width: frameObj.half
                height: frameObj.low
                icon: "icons/staff"; term: "Staff/Staff"
            }
            Tile {
                id: btnStadium; x: frameObj.half + Look.gap; y: btnStaff.y; width: frameObj.half; height: frameObj.low
                icon: "icons/stadium"; term: "Clubs/Stadiums/stadium"
            }
            Tile {
                id: btnHistory; y: frameObj.height - frameObj.low; width: frameObj.half; height: frameObj.low
                icon: "icons/tournaments"; term: "Clubs/History"
            }
            Tile {
                id: btnAchievements; x: btnStadium.x; y: btnHistory.y; width: frameObj.half; height: frameObj.low
                icon: "icons/achievements"; term: "Clubs/Achievements"
            }
            Badge { id: notifOverview; active: false; x: parent.width - 24; y: -8 }
            Badge { id: notifStaff; active: false; x: frameObj.half - 24; y: btnStaff.y - 8 }
            Badge { id: notifStadium; active: false; x: parent.width - 24; y: btnStadium.y - 8 }
            Badge { id: notifAchievements; active: false; x: parent.width - 24; y: btnHistory.y - 8 }
            SceneItem {
                id: tutorialArrow; active: false; x: -60; y: 70; width: 60; height: 60
                Picture { anchors.fill: parent; sprite: "icons/handPointer"; rotation: 90 }
            }
        }
    }
}
