import Zyk.Ui

TableColumns {
    TableColumn { width: 60 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 90 }
}
