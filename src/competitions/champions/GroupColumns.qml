import Zyk.Ui

TableColumns {
    TableColumn { width: 58 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { term: "Tournaments/played.abbr"; width: 38 }
    TableColumn { term: "Tournaments/won.abbr"; width: 38 }
    TableColumn { term: "Tournaments/drawn.abbr"; width: 38 }
    TableColumn { term: "Tournaments/lost.abbr"; width: 38 }
    TableColumn { term: "Tournaments/goals.abbr"; width: 72 }
    TableColumn { term: "Tournaments/difference.abbr"; width: 50 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 60 }
}
