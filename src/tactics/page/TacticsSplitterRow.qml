import Zyk.Platform
import Zyk.Tactics

TacticsSplitterRowBehaviour {
    height: 30

    Plate { y: 12; width: parent.width; height: 4; radius: 2; color: Look.night }
}
