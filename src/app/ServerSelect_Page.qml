import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

OrvanePage {
    row: row

    UI_Page {
        id: row

        ServerSelect_SlideBehaviour {
            live: liveButton
            dev: devButton
            test: testButton
            local: localButton

            Panel {
                anchors.centerIn: parent
                width: 460
                height: 340

                Column {
                    anchors.centerIn: parent
                    spacing: Look.gap

                    MainButton { id: liveButton; width: 400; kind: "go"; text: "Live" }
                    MainButton { id: devButton; width: 400; text: "Development" }
                    MainButton { id: testButton; width: 400; text: "Test" }
                    MainButton { id: localButton; width: 400; text: "Local" }
                }
            }
        }
    }
}
