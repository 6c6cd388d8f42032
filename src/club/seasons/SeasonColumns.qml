import Zyk.Platform
import Zyk.Ui

TableColumns {
    id: columns

    readonly property int more: Look.isWide ? 20 : 0

    TableColumn { term: "Clubs/Season"; width: 112 }
    TableColumn { term: "Tournaments/TourneyNames/League.abbr" }
    TableColumn { term: "Tournaments/played.abbr"; width: 74 + columns.more }
    TableColumn { term: "Tournaments/won.abbr"; width: 74 + columns.more }
    TableColumn { term: "Tournaments/drawn.abbr"; width: 74 + columns.more }
    TableColumn { term: "Tournaments/lost.abbr"; width: 74 + columns.more }
    TableColumn { term: "Tournaments/goals.abbr"; width: 116 + columns.more }
    TableColumn { term: "Tournaments/difference.abbr"; width: 92 + columns.more }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 92 + columns.more }
    TableColumn { term: "Tournaments/place.abbr"; width: 116 + columns.more }
    TableColumn { term: "Tournaments/TourneyNames/Cup"; width: 116 + columns.more }
    TableColumn { term: "Tournaments/TourneyNames/Champions League.abbr"; width: 116 + columns.more }
}
