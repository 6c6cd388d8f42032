import Zyk.Community
import Zyk.Platform

InboxDayCellViewBehaviour {
    height: 34

    Label { id: dateHeader; x: 8; width: parent.width - 16; height: parent.height; font: Look.tag; color: Look.quiet }
}
