import Zyk.Platform

// What a page has to itself: the room below the top bar, away from the screen's edges.
SceneItem {
    anchors {
        fill: parent; leftMargin: Look.edge; rightMargin: Look.edge; topMargin: Look.topBar + Look.gap; bottomMargin: 16
    }
}
