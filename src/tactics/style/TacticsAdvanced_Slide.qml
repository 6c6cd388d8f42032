import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsAdvanced_SlideBehaviour {
    id: slide

    PageRoom {
        id: room

        readonly property real half: (width - Look.gap) / 2

        Panel {
            y: 72
            width: room.half
            height: room.height - y
            isOwn: true
            term: "Help/Advice/tactics20a"

            TacticsStyle { id: tacticsStyle; width: parent.width; height: parent.height - 96 }
            Label {
                y: parent.height - 86; width: parent.width; height: 26
                align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Players/Tactics/Focus"
            }
            Tabs {
                id: focusSide

                y: parent.height - height
                width: parent.width

                TabButton { term: "Matches/Balanced" }
                TabButton { term: slide.isMirrored ? "Matches/FocusSide/Right" : "Matches/FocusSide/Left" }
                TabButton { term: "Matches/FocusSide/Central" }
                TabButton { term: slide.isMirrored ? "Matches/FocusSide/Left" : "Matches/FocusSide/Right" }
            }
        }
        Panel {
            id: roles

            readonly property real each: (width - 2 * inset - Look.gap) / 2
            readonly property real eachHeight: (height - 54 - inset - Look.gap) / 2

            x: room.half + Look.gap
            width: room.half
            height: room.height
            isOwn: true
            term: "Help/Advice/tactics30a"

            Grid {
                columns: 2
                spacing: Look.gap

                TacticsRole {
                    id: captain; width: roles.each; height: roles.eachHeight; term: "Players/Tactics/Captain"
                }
                TacticsRole {
                    id: freeKicks; width: roles.each; height: roles.eachHeight; term: "Players/Tactics/Free kicks"
                }
                TacticsRole {
                    id: penalties; width: roles.each; height: roles.eachHeight; term: "Players/Tactics/Penalties"
                }
                TacticsRole {
                    id: corners; width: roles.each; height: roles.eachHeight; term: "Players/Tactics/Corners"
                }
            }
        }
    }
}
