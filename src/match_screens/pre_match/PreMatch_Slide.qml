import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

PreMatch_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 440 : 412
    readonly property real pitchWidth: 612

    homeButtonManager: homeButton.manager
    awayButtonManager: awayButton.manager
    hometeamLevel: homeButton.level
    awayteamlevel: awayButton.level
    leagueLevelHome: homeButton.levelIcon
    leagueLevelAway: awayButton.levelIcon
    stageLabel: tournamentButton.stage
    homeStrength: strength.home
    awayStrength: strength.away
    homeStyle: style.home
    awayStyle: style.away
    homeMentality: mentality.home
    awayMentality: mentality.away

    component Shade: Rectangle {  // over the half that waits
        y: 60
        width: slide.sideWidth + 150 + Look.edge
        height: room.height
        gradient: Gradient {
            orientation: Gradient.Horizontal

            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 0.26; color: Look.ink }
        }

        Behavior on opacity { NumberAnimation { duration: Look.calm } }
    }

    Waiting {
        id: waiting

        width: slide.width
        height: slide.height
        hasPlate: true

        Rectangle { anchors.fill: parent; color: Qt.alpha(Look.ink, 0.5) }
        PageRoom {
            id: room

            // Two halves side by side, each below its club: a swipe changes them.
            CustomSwipe {
                id: swipe

                x: -Look.edge
                y: 74
                width: room.width - slide.sideWidth + Look.edge
                height: room.height - 74
                takesTaps: true

                Item {
                    id: pitches

                    readonly property real away: swipe.width - slide.pitchWidth - 12

                    x: slide.swiped * (away - awayField.x)
                    width: awayField.x + awayField.width
                    height: swipe.height

                    MatchField {
                        id: homeField; x: Look.edge; y: 22; width: slide.pitchWidth; height: parent.height - 22
                    }
                    MatchField {
                        id: awayField; x: Look.edge + 640; y: 22; width: slide.pitchWidth; height: parent.height - 22
                    }
                }
            }
            Shade { x: room.width - slide.sideWidth - 150; opacity: slide.showingAway ? 0 : 1 }
            Shade { x: 150 - width; rotation: 180; opacity: slide.showingAway ? 1 : 0 }
            IconButton {
                id: otherSide; x: slide.showingAway ? pitches.away - Look.edge + 6 - width : slide.pitchWidth - 6
                y: room.height / 2
                kind: "plain"; sign: "icons/singleArrow"; rotation: slide.showingAway ? 180 : 0
            }

            Rectangle { x: -Look.edge; y: -Look.gap; width: slide.width; height: 82; color: Look.ink }
            ClubButton {
                id: homeButton; y: -6; width: (room.width - (tournamentButton.visible ? 252 : 40)) / 2 + 10; height: 70
                colour: slide.homeColour
            }
            ClubButton {
                id: awayButton; x: room.width - width; y: -6; width: homeButton.width; height: 70
                isRight: true; colour: slide.awayColour
            }
            CompetitionButton { id: tournamentButton; x: (room.width - width) / 2; y: -6; width: 226; height: 74 }

            SceneItem {
                id: side

                x: room.width - width
                y: 84
                width: slide.sideWidth
                height: room.height - y

                Panel {
                    id: frame

                    readonly property real spare: Math.max(0, height - 282)  // on a tablet

                    width: side.width
                    height: side.height - (personnelWord.visible ? personnelWord.height + Look.gap : 0) - 86 -
                        Look.gap - 8

                    SceneItem {
                        id: shirts

                        width: parent.width
                        height: 216

                        PlayerPicture {
                            id: homeShirt; x: -slide.shirtsAside; y: -70 + frame.spare / 6; width: 160; height: 216
                            side: 240; photoType: PhotoShootRequester.SHIRT
                        }
                        PlayerPicture {
                            id: awayShirt; x: parent.width - 160 + slide.shirtsAside; y: homeShirt.y; width: 160
                            height: 216
                            side: 240; photoType: PhotoShootRequester.SHIRT
                        }
                    }
                    Label {
                        id: versusIcon; x: (parent.width - width) / 2; y: 16 + frame.spare / 6
                        font: Look.title; color: Look.quiet; text: "VS"
                    }
                    Column {
                        anchors {
                            left: parent.left; right: parent.right; bottom: parent.bottom
                            bottomMargin: frame.spare / 6 - 6
                        }
                        spacing: frame.spare / 6

                        Comparison { id: strength; width: parent.width; term: "Clubs/Strength"; isLarge: true }
                        Comparison { id: style; width: parent.width; term: "Matches/Prematch/Style" }
                        Comparison { id: mentality; width: parent.width; term: "Matches/Prematch/Mentality" }
                    }
                }
                Panel {
                    id: personnelWord

                    y: side.height - 86 - Look.gap - height
                    width: side.width
                    height: 128
                    inset: 12

                    RoundFrame {
                        id: face

                        width: 92
                        frame: Look.reward

                        Picture { id: personnelImage; anchors.fill: parent; isRound: true; fit: Picture.Fit.Cover }
                    }
                    Label {
                        id: personnelText; x: 104; y: -5; width: parent.width - x; height: parent.height + 10
                        wraps: true
                    }
                }
                MainButton {
                    id: gotoTactics; y: side.height - 86; width: 140; height: 86; term: "Matches/Tactics/Tactics"
                }
                MainButton { id: gotoClub; y: side.height - 86; width: 140; height: 86; term: "Clubs/Club" }
                MainButton {
                    id: proceedToMatch; x: 152; y: side.height - 86; width: side.width - 152; height: 86
                    kind: "go"; icon: "icons/spinner"; term: "Matches/Kick-off"; pulses: true; isFinal: true
                }
                Panel {
                    id: cantProceed

                    x: 152
                    y: side.height - 86
                    width: side.width - 152
                    height: 86
                    isSunk: true
                    inset: 1

                    Countdown {
                        id: cantProceedText; anchors.fill: parent
                        align: Label.Align.Center; wraps: true; font: Look.note; color: Look.quiet
                    }
                }
            }
        }
    }
}
