import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

PlayerWagesCellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isEven: cell.isEven
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: WageColumns {}

            SceneItem {
                id: person

                Portrait {
                    id: playerProfileTexture; x: -4; y: (parent.height - height) / 2; width: 60
                    frame: Look.rarities[cell.rarity]; backgroundColor: Look.night
                }
                Label { id: playerNameText; x: 66; width: person.width - 74; height: person.height; font: Look.heading }
            }
            SceneItem {
                id: bar

                readonly property real gold: Math.max(20, bar.width * cell.share)
                readonly property bool holdsWords: gold > playerWageDayText.x + playerWageDayText.implicitWidth

                Plate { y: 14; width: bar.width; height: bar.height - 28; radius: 10; color: Look.night }
                Plate {
                    y: 14; width: bar.gold; height: bar.height - 28
                    radius: 10; color: Look.reward; low: Qt.darker(Look.reward, 1.25)
                }
                Label {
                    id: playerWageDayText; x: 14; width: bar.width - 28; height: bar.height
                    font: Look.heading; color: bar.holdsWords ? Look.ink : Look.white; isOutlined: !bar.holdsWords
                }
            }
            Label { id: playerWageSeasonText; align: Label.Align.Center; font: Look.label; color: Look.quiet }
        }
    }
}
