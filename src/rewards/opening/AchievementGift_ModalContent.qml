import Zyk.Platform
import Zyk.Rewards

Rewards_ModalContent {
    Label {  // beside the counters, to which money flies
        x: Look.edge
        y: 12
        width: parent.width / 2 - x
        height: 56
        font: Look.title
        isOutlined: true
        term: "Clubs/Achievements"
    }
}
