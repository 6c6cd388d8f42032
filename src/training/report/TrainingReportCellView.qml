import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Presentation3d
import Zyk.Training
import Zyk.Ui

TrainingReportCellViewBehaviour {
    id: cell

    readonly property real totalWidth: 120

    height: 78

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        Portrait { id: playerProfileTexture; x: -10; y: 4; width: 64; backgroundColor: Look.night }
        Label {
            id: playerNameText; x: 64; y: cell.showsSkills ? 0 : 5; width: cell.showsSkills ? 190 : 220
            height: cell.showsSkills ? parent.height : 40
            font: cell.showsSkills ? Look.label : Look.heading
        }
        Label {
            id: playerYears; visible: !cell.showsSkills; x: 64; y: 42; height: 26
            font: Look.note; color: Look.quiet
        }
        TrainedQualities {
            id: qualities

            x: parent.width - 420
            y: 8
            between: 90
            opacity: cell.showsSkills ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: Look.calm } }
        }
        TableCells {
            id: skills

            width: parent.width - cell.totalWidth
            height: parent.height
            opacity: cell.showsSkills ? 1 : 0
            columns: SkillColumns {}

            Behavior on opacity { NumberAnimation { duration: Look.calm } }

            SceneItem {}
            Label { id: playerAgeText; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Repeater {
                model: 10

                SkillNumbers {
                    id: skill

                    required property int index

                    inset: 3

                    Gain {
                        x: skill.width - width + 4; y: 0; width: 36; height: 26
                        value: cell.skillGains[skill.index]; flares: false
                    }
                }
            }
        }
        Label {
            id: totalGainText; x: parent.width - width; width: cell.totalWidth; height: parent.height
            align: Label.Align.Right; font: Look.title
        }
    }
}
