import Zyk.Ui

TableColumns {
    TableColumn { width: 60 }
    TableColumn { width: 62 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { width: 50 }
    TableColumn { width: 140 }
    TableColumn { width: 90 }
    TableColumn { width: 70 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 80 }
}
