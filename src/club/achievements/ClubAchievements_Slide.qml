import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubAchievements_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 400 : 300

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/achievements"

        PageRoom {
            id: room

            Item {
                id: hero

                width: slide.heroWidth
                height: room.height

                Picture { x: parent.width / 2 - 370; y: -160; width: 740; height: 740; sprite: "effects/rays" }
                Glow { x: -80; y: -20; width: parent.width + 160; height: 470; colour: Look.reward; strength: 0.6 }
                Picture {
                    id: medal; x: (parent.width - width) / 2; y: (plate.y - height) / 2
                    width: Math.min(parent.width, 330); height: width
                    sprite: "trophies/medal3"
                }
                Picture {
                    x: medal.x + medal.width * 0.33; y: medal.y + medal.height * 0.33; width: medal.width * 0.34
                    height: width
                    sprite: "icons/achievements"
                }
                Slant {
                    id: plate; x: -Look.edge; y: parent.height - height - 96; width: parent.width + Look.edge - 4
                    height: 132
                    colour: PageClub.colour; isLeftStraight: true
                }
                Label {
                    id: completeLabel; y: plate.y + 4; height: 120; font: Look.face(true, 104); color: PageClub.ink
                }
                Label {
                    id: totalLabel; x: completeLabel.width + 12; y: plate.y + 62; height: 48
                    font: Look.title; color: PageClub.ink
                }
                Rectangle {
                    x: -Look.edge; y: parent.height - 96; width: parent.width + Look.edge - 40; height: 112
                    color: Look.night
                }
                Label {
                    y: parent.height - 86; width: parent.width - 54; height: 36
                    font: Look.label; term: "Clubs/Achievements/complete"
                }
                Progress {
                    y: parent.height - 42; width: parent.width - 54
                    share: slide.share; text: Figures.perCent(Math.round(100 * slide.share))
                }
            }
            SceneItem {
                id: seasonUpdateInfoBox

                x: hero.width + Look.gap
                width: room.width - x
                height: 64

                Plate { anchors.fill: parent; radius: 12; color: Look.white }
                Label {
                    x: 18; width: parent.width - 36; height: parent.height
                    wraps: true; font: Look.note; color: Look.ink; term: "Game/Achievement update text"
                }
            }
            Scroller {
                id: scroller

                x: seasonUpdateInfoBox.x
                y: seasonUpdateInfoBox.visible ? seasonUpdateInfoBox.height + Look.gap : 0
                width: seasonUpdateInfoBox.width
                height: room.height - y + 16
            }
        }
    }
}
