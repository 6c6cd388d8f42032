import QtQuick
import Zyk.App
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

            Column {
                anchors.centerIn: parent
                spacing: 24

                MainButton { id: liveButton; width: 420; text: "Live" }
                MainButton { id: devButton; width: 420; text: "Development"; kind: "plain" }
                MainButton { id: testButton; width: 420; text: "Test"; kind: "plain" }
                MainButton { id: localButton; width: 420; text: "Local"; kind: "quiet" }
            }
        }
    }
}
