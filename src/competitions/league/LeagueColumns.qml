import Zyk.Ui

TableColumns {
    TableColumn { width: 60 }
    TableColumn { width: 62 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { term: "Tournaments/played.abbr"; width: 50 }
    TableColumn { term: "Tournaments/results.abbr"; width: 140 }
    TableColumn { term: "Tournaments/goals.abbr"; width: 90 }
    TableColumn { term: "Tournaments/difference.abbr"; width: 70 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 80 }
}
