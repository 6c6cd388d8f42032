import Zyk.Community
import Zyk.Platform

InboxDayCellViewBehaviour {
    dateHeader: words

    Label { id: words; x: 8; width: parent.width - 16; height: parent.height; font: Look.tag; color: Look.quiet }
}
