import QtQuick
import Zyk.Settings
import Zyk.Platform
import Zyk.Ui

GameSettings_SlideBehaviour {
    id: slide

    readonly property real safeWidth: Look.isWide ? 560 : 488

    email: email.note
    versionNumber: rules.note
    managerId: account.note

    component Setting: Item {
        property alias term: name.term
        property alias noteTerm: note.term
        readonly property alias note: note
        default property alias content: place.data

        width: rows.width
        height: (rows.height - 4 * 8) / 5

        Plate { anchors.fill: parent; radius: 12; color: Qt.alpha(Look.raised, 0.7) }
        Label {
            id: name; x: 18; y: parent.height / 2 - 34; width: parent.width - place.width - 50; height: 36
            font: Look.heading
        }
        Label {
            id: note; x: 18; y: parent.height / 2 + 2; width: name.width; height: 30; font: Look.note; color: Look.quiet
        }
        Row {
            id: place; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            spacing: 10
        }
    }

    SceneItem {
        id: forMakers

        z: 1
        x: parent.width - width - Look.edge
        y: 96
        width: 468
        height: 52

        MainButton { id: debugTutorialButton; width: 230; height: 52; kind: "danger"; text: "All lessons done" }
        MainButton {
            id: buttonDebugLocalPush; x: 238; width: 230; height: 52; kind: "danger"; text: "Reminder in 10 s"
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
                y: 68
                width: slide.safeWidth
                height: room.height - y
                isOwn: true
                term: slide.isSafe ? "Users/Your club is safe" : "Users/Keep your club safe"

                Item {
                    width: parent.width
                    height: logins.y - 8

                    Glow {
                        anchors.centerIn: shirt; width: 420; height: 320
                        colour: slide.isSafe ? Look.go : Look.club; strength: 0.7
                    }
                    ShirtPicture {
                        id: shirt; x: 0; y: (parent.height - height) / 2; width: Math.min(parent.height, 220)
                        height: width
                    }
                    Label {
                        x: shirt.width + 12; width: parent.width - x; height: parent.height
                        wraps: true; term: slide.isSafe ? "Users/Take it to any phone" : "Users/A login brings it along"
                    }
                }
                Column {
                    id: logins

                    y: parent.height - height
                    width: parent.width
                    spacing: Look.gap

                    LoginLink { id: google; width: parent.width; letter: "G"; colour: Look.white; term: "Users/Google" }
                    LoginLink {
                        id: facebook; width: parent.width
                        letter: "f"; colour: Look.network; term: "Users/Facebook"; canLeave: true
                    }
                }
            }
            Panel {
                x: room.width - width
                y: 68
                width: room.width - slide.safeWidth - Look.gap
                height: room.height - y
                inset: 14

                Column {
                    id: rows

                    anchors.fill: parent
                    spacing: 8

                    Setting {
                        term: "Users/Settings/Language"
                        noteTerm: "Users/Settings/Select Preferred Language"

                        Picture {
                            id: languageFlag; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56
                        }
                        MainButton { id: languageButton; width: 230; term: "Users/Change" }
                    }
                    Setting {
                        term: "Users/Sound"
                        noteTerm: "Users/Settings/Adjust sound"

                        SoundSwitch { id: sound }
                    }
                    Setting {
                        id: email

                        term: "Users/E-mail"

                        MainButton { id: emailButton; width: 176; kind: "quiet"; term: "Users/Change" }
                    }
                    Setting {
                        id: rules

                        term: "Users/Rules"

                        MainButton { id: termsButton; width: 226; kind: "quiet"; term: "Users/Settings/Terms of use" }
                        MainButton {
                            id: privacyPolicyButton; width: 226; kind: "quiet"; term: "Users/Settings/Privacy policy"
                        }
                    }
                    Setting {
                        id: account

                        term: "Users/Account"

                        MainButton { id: restartAccountButton; width: 180; kind: "quiet"; term: "Users/Start again" }
                        MainButton { id: closeAccountButton; width: 190; kind: "danger"; term: "Users/Close account" }
                    }
                }
            }
        }
    }
}
