import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

// Below the page's tabs, and beside what stands at its right.
Item {
    required property MatchFacts_Slide slide

    x: Look.edge
    y: 174
    width: slide.width - slide.side - 2 * Look.edge
    height: slide.height - y - 16
}
