import Zyk.Platform
import Zyk.Stadium

BoostCounterBehaviour {
    Label { id: value; width: parent.width; height: 38; font: Look.heading; color: Look.go }
    Label { id: header; y: 36; width: parent.width; height: 26; font: Look.note; color: Look.quiet }
}
