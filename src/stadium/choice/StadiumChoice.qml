import Zyk.Platform
import Zyk.Stadium

StadiumChoiceBehaviour {
    id: choice

    readonly property real each: (width - 2 * Look.gap) / 3

    Label { id: header; width: parent.width; height: 50; align: Label.Align.Center; font: Look.heading }
    StadiumChoiceCard { id: choice1; y: 60; width: choice.each; height: choice.height - y }
    StadiumChoiceCard { id: choice2; x: choice.each + Look.gap; y: 60; width: choice.each; height: choice.height - y }
    StadiumChoiceCard {
        id: choice3; x: 2 * (choice.each + Look.gap); y: 60; width: choice.each; height: choice.height - y
    }
}
