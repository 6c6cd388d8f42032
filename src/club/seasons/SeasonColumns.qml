import Zyk.Ui

TableColumns {
    TableColumn { term: "Clubs/Season"; width: 100 }
    TableColumn { term: "Tournaments/TourneyNames/League" }
    TableColumn { term: "Tournaments/played.abbr"; width: 74 }
    TableColumn { term: "Tournaments/won.abbr"; width: 74 }
    TableColumn { term: "Tournaments/drawn.abbr"; width: 74 }
    TableColumn { term: "Tournaments/lost.abbr"; width: 74 }
    TableColumn { term: "Tournaments/goals.abbr"; width: 116 }
    TableColumn { term: "Tournaments/difference.abbr"; width: 92 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 92 }
    TableColumn { term: "Tournaments/place.abbr"; width: 116 }
    TableColumn { term: "Tournaments/TourneyNames/Cup"; width: 116 }
    TableColumn { term: "Tournaments/TourneyNames/Champions League.abbr"; width: 116 }
}
