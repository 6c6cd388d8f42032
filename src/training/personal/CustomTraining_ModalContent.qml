import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

CustomTraining_ModalContentBehaviour {
    id: question

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 820
        height: 640
        titleTerm: "Players/Training/Training plan"
        buttons: MainButton { id: updateButton; width: 300; height: 68; kind: "go"; term: "Misc/Buttons/Update" }

        Column {
            width: parent.width
            spacing: 14

            Grid {
                id: focuses

                readonly property real tabsWidth: parent.width - 184 - columnSpacing

                columns: 2
                columnSpacing: 12
                rowSpacing: 14

                Label { id: focus1Header; width: 184; height: 56; font: Look.label; color: Look.quiet }
                Tabs {
                    id: f1

                    width: focuses.tabsWidth

                    TabButton { term: "Players/Training/Technical" }
                    TabButton { term: "Players/Tactical" }
                    TabButton { term: "Players/Physical" }
                }
                Label { id: focus2Header; width: 184; height: 56; font: Look.label; color: Look.quiet }
                Tabs {
                    id: f2

                    width: focuses.tabsWidth

                    TabButton { term: "Players/Offensive" }
                    TabButton { term: "Players/Balanced" }
                    TabButton { term: "Players/Defensive" }
                }
                Label { id: focus3Header; width: 184; height: 56; font: Look.label; color: Look.quiet }
                Tabs {
                    id: f3

                    width: focuses.tabsWidth

                    TabButton { term: "Players/Winger" }
                    TabButton { term: "Players/Central" }
                }
            }
            Label {
                width: parent.width; height: 34; font: Look.label; color: Look.quiet; term: "Players/Training/Above all"
            }
            Grid {
                id: skills

                columns: 5
                columnSpacing: 10
                rowSpacing: 10

                Repeater {
                    model: 10

                    MainButton { width: (panel.width - 52 - 40) / 5; height: 58; kind: "quiet" }
                }
            }
        }
    }
}
