import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards

BonusPackBehaviour {
    property alias thing: model.thing

    active: false
    width: 340
    height: 420

    PrizeModel { id: model; width: 340; height: 340 }
    Label {
        id: label; y: 330; width: parent.width; height: 90
        align: Label.Align.Center; wraps: true; font: Look.number; color: Look.reward; isOutlined: true
    }
}
