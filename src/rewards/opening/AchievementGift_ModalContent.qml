import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

Rewards_ModalContent {
    Label {
        x: Look.edge
        y: 48
        width: parent.width - 2 * Look.edge
        height: 56
        align: Label.Align.Center
        font: Look.title
        isOutlined: true
        term: "Clubs/Achievements"
    }
}
