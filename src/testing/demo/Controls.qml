import QtQuick
import Zyk.Platform
import Zyk.Ui

SceneItem {
    anchors.fill: parent

    ToggleGroup { id: sizes }
    Column {
        anchors.centerIn: parent
        spacing: 20

        WriteField { objectName: "name"; hint: "Name of your club" }
        Toggle { objectName: "sound"; text: "Sound" }
        Row {
            Toggle { objectName: "small"; group: sizes; text: "Small"; isOn: true }
            Toggle { objectName: "large"; group: sizes; text: "Large" }
        }
        Slider { objectName: "steps"; from: 1; to: 7; wholeSteps: true; value: 3 }
        PriceButton { objectName: "price"; text: "Buy" }
        Carousel { objectName: "pages" }
        ClickableRow { objectName: "row"; width: 520; height: 40 }
        Label {
            text: "Plain &lt;b&gt; and <b>bold</b>, <color=#09D009>green</color> <size=40>large</size> " +
                "<sprite=4>12 <s>old</s>"
        }
    }
}
