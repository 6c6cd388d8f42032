import QtQuick
import Zyk.App
import Zyk.Ui

OrvanePage {
    row: row

    UI_Page {
        id: row

        ServerSelect_SlideBehaviour {
            width: 1280
            height: 720
            live: liveButton
            dev: devButton
            test: testButton
            local: localButton

            Column {
                anchors.centerIn: parent
                spacing: 24

                MainButton { id: liveButton; width: 420; text: "Live" }
                MainButton { id: devButton; width: 420; text: "Development"; buttonColor: ButtonColor.Blue }
                MainButton { id: testButton; width: 420; text: "Test"; buttonColor: ButtonColor.Blue }
                MainButton { id: localButton; width: 420; text: "Local"; buttonColor: ButtonColor.Black }
            }
        }
    }
}
