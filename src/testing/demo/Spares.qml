import QtQuick
import Zyk.App
import Zyk.Club
import Zyk.Community
import Zyk.Competitions
import Zyk.Demo
import Zyk.FirstSteps
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Shop
import Zyk.Squad
import Zyk.Training
import Zyk.Ui

// What no screen shows yet, ready to be taken: zyk_picture --template Spares
SparesBehaviour {
    id: sheet

    readonly property real column: width / 5
    readonly property real row: height / 5

    // One of them below its name, made to fit.
    component Spare: Item {
        id: spare

        property string name
        property real wide: sheet.column - 24
        property real high: sheet.row - 40
        default property alias content: inside.data

        width: sheet.column
        height: sheet.row

        Label { x: 12; y: 4; width: parent.width - 24; height: 26; font: Look.tag; color: Look.quiet; text: spare.name }
        Item {
            id: inside

            x: (spare.width - width * scale) / 2
            y: 32
            width: spare.wide
            height: spare.high
            scale: Math.min(1, (spare.width - 24) / width, (spare.height - 40) / height)
            transformOrigin: Item.TopLeft
            clip: true
        }
    }
    component Card: SceneItem { Plate { anchors.fill: parent; radius: 16; color: Look.raised } }

    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Look.night }
    Grid {
        columns: 5

        Spare {
            name: "ColorSwatches"
            wide: 232
            high: 160

            Flow {
                anchors.fill: parent
                spacing: 4

                Repeater {
                    model: [
                        "TextRed", "TextBlue", "TextPurple", "TextOrange", "TextGreen", "TextCashGreen",
                        "BGZarvoYellow", "BGCashGreen", "BGSignatureYellow", "BGRed", "BGPurple", "FavPosGk",
                        "FavPosF", "FavPosD", "FavPosM", "DotActive", "DotHighlight", "AttackingRed",
                        "MidfieldingYellow", "DefendingBlue", "GoalkeepingPurple"
                    ]

                    Rectangle {
                        required property string modelData

                        width: 28; height: 28
                        radius: 6; color: ColorSwatches[modelData]
                    }
                }
                Repeater {
                    model: ColorSwatches.ColorPreSetNames

                    Label {
                        required property int index

                        width: 28; height: 28
                        align: Label.Align.Center; font: Look.label; color: ColorSwatches.GetTextColor(index)
                        text: index
                    }
                }
            }
        }
        Spare {
            name: "SnapScroll"
            wide: 1280
            high: 500

            SnapScrollBehaviour {
                id: sections

                width: 1280
                height: 500

                SceneItem {
                    id: scrollSection

                    width: 1280
                    height: 500

                    Repeater {
                        model: 3

                        Card {
                            id: section

                            required property int index

                            x: index * 1280 + 60
                            width: 1160
                            height: 500

                            Label {
                                anchors.fill: parent
                                align: Label.Align.Center; font: Look.face(true, 200); text: section.index + 1
                            }
                        }
                    }
                }
                Picture { id: swipeArrowLeft; y: 200; width: 100; height: 100; sprite: "icons/back" }
                Picture { id: swipeArrowRight; x: 1180; y: 200; width: 100; height: 100; sprite: "icons/singleArrow" }
            }
        }
        Spare {
            name: "Carousel, Countup, TimerMatches"
            wide: 520
            high: 260

            Carousel { id: dots }
            Countup { id: clock; y: 80; width: 130; height: 70; font: Look.number }
            TimerMatchesBehaviour {
                x: 160
                y: 80
                width: 360
                height: 70

                SceneItem {
                    id: timerObject; width: 360; height: 70

                    Label { id: timeLeftText; width: 360; height: 70; font: Look.number; color: Look.quiet }
                }
                SceneItem {
                    id: timerButtonObject; width: 360; height: 70

                    MainButton { width: 360; text: "To the match" }
                }
            }
            MainButton { id: play; y: 176; width: 520; height: 76; kind: "go"; text: "SwooshPlayButton" }
            SwooshPlayButton {
                id: swoosh; y: 176; width: 520; height: 76

                Plate { anchors.fill: parent; radius: 12; color: Look.white }
            }
        }
        Spare {
            name: "AddRedirectCallback"
            wide: 300
            high: 72

            MainButton { id: toTheTable; width: 300; height: 72; term: "Tournaments/Table" }
            AddRedirectCallback { button: toTheTable; redirectPage: "Page_Tournaments_League" }
        }
        Spare { name: "PlayerPersonalTraining"; wide: 600; high: 96; PlayerPersonalTraining { id: skills } }
        Spare {
            name: "AchievementTile"
            wide: 1218
            high: 7 * 110

            Grid { id: achievements; columns: 4; spacing: 6; Repeater { model: 27; AchievementTile {} } }
        }
        Spare { name: "ClubCountrySelector"; wide: 320; high: 300; ClubCountrySelector { id: countries } }
        Spare { name: "ColorPickerPanel"; wide: 1040; high: 560; ColorPickerPanel { id: colours } }
        Spare { name: "PlayerCardCellView"; wide: 1200; high: 690; Scroller { id: cards; width: 1200; height: 690 } }
        Spare { name: "FreeOffers"; wide: 900; high: 460; FreeOffers {} }
        Spare {
            name: "Shop_ModalProduct"; wide: 400; high: 220

            Shop_ModalProduct { id: product }
            Shop_ModalProduct { id: soldOut; x: 210 }
        }
        Spare {
            name: "InviteModal, CountrySelector"; wide: 520; high: 250

            InviteModal {}
            CountrySelector { id: oneCountry; y: 184 }
        }
        Spare {
            name: "ClubAnimation"
            wide: 700
            high: 340

            ClubAnimation {
                width: 700
                height: 340

                Repeater {
                    model: 8

                    Card {
                        required property int index

                        x: index % 4 * 175
                        y: Math.floor(index / 4) * 175
                        width: 165
                        height: 165

                        Picture { anchors { fill: parent; margins: 30 } sprite: "icons/club" }
                    }
                }
            }
        }
        Spare {
            name: "SelectTeamTween"
            wide: 900
            high: 460

            SelectTeamTween {
                width: 900
                height: 460

                Panel { width: 280; height: 460; title: "Country" }
                Panel { x: 300; width: 600; height: 460; title: "Club" }
            }
        }
        Spare {
            name: "MagicScroll"
            wide: 400
            high: 260

            ScrollView {
                id: list

                width: 400
                height: 260
                content: rows

                SceneItem {
                    id: rows; width: 400; height: 600

                    Column { y: 70; spacing: 8; Repeater { model: 8; Card { width: 400; height: 56 } } }
                }
            }
            MagicScroll { list: list; most: 40; width: 400; height: 60; Headline { text: "It stays in reach" } }
        }
        Spare {
            name: "SwooshCountry, WindowSlamEffect"
            wide: 320
            high: 200

            Label { width: 320; height: 60; align: Label.Align.Center; font: Look.title; text: "Denmark" }
            SwooshCountry { width: 320; height: 60; Slant { x: 110; width: 100; height: 60; colour: Look.white } }
            WindowSlamEffect {
                y: 80
                width: 320
                height: 120
                line: flash
                sparks: sparks

                SceneItem {
                    id: flash; y: 57; width: 320; height: 6

                    Plate { anchors.fill: parent; radius: 3; color: Look.white }
                }
                SceneItem {
                    id: sparks

                    width: 320
                    height: 120

                    Repeater {
                        model: 10

                        SceneItem {
                            required property int index

                            x: index % 5 * 20; y: 30 + index * 6; width: 12; height: 12

                            Plate { anchors.fill: parent; radius: 6; color: Look.reward }
                        }
                    }
                }
            }
        }
        Spare {
            name: "GhostCardAnimation"
            wide: 500
            high: 300

            GhostCardAnimation {
                x: 150; width: 200; height: 280
                startPosition: Qt.point(-200, -100)

                Picture { anchors.fill: parent; sprite: "cards/card4"; fit: Picture.Fit.Stretch }
            }
        }
        Spare {
            name: "GlobeSpin, TexScroll"
            wide: 420
            high: 200

            GlobeSpin {
                width: 200; height: 200; spinRatio: 20
                Picture { anchors.fill: parent; sprite: "icons/worldTour" }
            }
            TexScroll { x: 220; width: 200; height: 200; side: 50; sprite: "icons/ball" }
        }
        Spare {
            name: "ExplosionScript, ParticleSystem"
            wide: 760
            high: 380

            ExplosionScript {
                id: explosion; x: 180; y: 200; active: false; target: purse

                Repeater { model: 10; Picture { width: 60; height: 60; sprite: "effects/cash" } }
            }
            Picture { id: purse; x: 330; width: 80; height: 80; sprite: "icons/finances" }
            ParticleSystem { id: emitter; x: 480; y: 300; sprites: ["effects/spark"]; spread: 120; gravity: 0 }
            Picture { id: magnet; x: 660; width: 80; height: 80; sprite: "icons/star" }
        }
        Spare { name: "AppRating"; wide: 1280; high: 720; SceneItem { id: rating; width: 1280; height: 720 } }
        Spare { name: "LoginTweenSystem"; wide: 1280; high: 720; LoginTweenSystem { id: logins } }
        Spare { name: "LadderMatch_ClubLoader"; wide: 300; high: 600; LadderMatch_ClubLoader { id: rival } }
        Spare { name: "LadderMatch_RanksLoader"; wide: 420; high: 240; LadderMatch_RanksLoader { id: ranks } }
        Spare { name: "Celebration"; wide: 1280; high: 720; SceneItem { id: celebration; width: 1280; height: 720 } }
        Spare { name: "MotivationHitSystem"; wide: 1280; high: 720; MotivationHitSystem {} }
    }
}
