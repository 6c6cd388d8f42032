import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

ClubStadium_SlideBehaviour {
    id: slide

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/stadium"

        StadiumView {
            id: view

            anchors.fill: parent
            clip: true  // while it turns, its picture is larger than the screen

            SceneItem {
                id: controls

                anchors.fill: parent

                SceneItem {
                    id: labels

                    anchors.fill: parent

                    Repeater {
                        model: 10

                        StadiumFacilityObject {}
                    }
                }
                CameraControls {
                    id: cameraControls; x: parent.width - width - Look.edge; y: parent.height - height - 118
                }
                IconButton {
                    id: buttonReload; x: parent.width - Look.edge - 126; y: Look.topBar + Look.gap; sign: "icons/reload"
                }
                StadiumBanner {
                    id: banner; x: Look.edge; y: parent.height - height - 16; width: parent.width - 2 * Look.edge
                }
            }
        }
        IconButton {
            id: buttonToggleControls; x: parent.width - Look.edge - width; y: Look.topBar + Look.gap; sign: "icons/eye"
        }
        Item {  // the right edge, wherever that is: the panel comes out from behind it
            x: parent.width
            height: parent.height

            FacilityPanel {
                id: panel; active: false; y: Look.topBar + Look.gap; width: 480; height: parent.height - y - 16
            }
        }
        Countdown { id: mainCountdown; opacity: 0; splitterDays: "d " }
        UpgradeDone {
            id: upgradeDoneBanner; x: (parent.width - width) / 2; y: parent.height * 0.36
            width: Math.min(900, parent.width - 80)
        }
        SceneItem {
            id: choicePanel

            active: false
            anchors.fill: parent

            PageRoom {
                Panel {
                    anchors.fill: parent

                    StadiumChoice { id: choice; anchors.fill: parent }
                }
            }
        }
    }
}
