import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

Training_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 440 : 404
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - 20

    PageRoom {
        id: room

        RunningTeam { id: team; x: -Look.edge; y: 60; width: slide.heroWidth + Look.edge; height: room.height - 60 }
        Slant { x: -Look.edge; width: 480 + Look.edge; height: 88; isLeftStraight: true }
        Label {
            x: 4; y: 4; width: 430; height: 46; font: Look.title; color: Look.clubInk; term: "Players/Training/Today"
        }
        Label {
            x: 4; y: 50; width: 420; height: 30
            font: Look.note; color: Look.clubInk; term: "Players/Training/Whole team"
        }

        Plate {
            x: 400
            y: 18
            width: 230
            height: 60
            radius: 14
            color: Look.reward
            edge: Look.ink
            edgeWidth: 3
            rotation: -3

            Label {
                anchors { fill: parent; margins: 8 }
                align: Label.Align.Center; font: Look.heading; color: Look.ink; term: "Players/Training/Up to"
            }
        }
        MainButton {
            id: startGameBtn; y: room.height - height; width: 330; height: 92
            kind: "go"; pulses: true; icon: "icons/ball"; term: "Players/Training/Dribble and train"
        }
        MainButton {
            id: startDailyTrainingMainButton; x: 346; y: room.height - height; width: 250; height: 64
            term: "Players/Training/No game"; isFinal: true
        }
        IconButton {
            id: howToPlayBtn; x: 608; y: room.height - height; width: 64; height: 64; sign: "icons/help"; signSize: 44
        }

        // All other training
        SceneItem {
            id: frames

            readonly property real low: 152

            x: room.width - width
            width: slide.sideWidth
            height: room.height

            Panel {
                width: parent.width
                height: parent.height - frames.low - Look.gap
                inset: 14
                isOwn: true
                term: "Players/Training/TrainingCamp"

                CampPicture { width: parent.width; height: parent.height - 84; camp: 1 }
                MainButton {
                    id: buttonCamp; y: parent.height - height; width: parent.width; height: 68
                    term: "Players/Training/Choose a camp"
                }
            }
            Tile {
                id: buttonPersonal; y: frames.height - frames.low; width: (frames.width - Look.gap) / 2
                height: frames.low
                icon: "icons/squad"; term: "Players/Training/PersonalTraining"
            }
            Tile {
                id: buttonReport; x: frames.width - width; y: buttonPersonal.y; width: buttonPersonal.width
                height: frames.low
                icon: "icons/training"; term: "Players/TrainingTrainingReport"
            }
        }
    }
}
