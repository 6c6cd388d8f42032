import Zyk.Ui

TableColumns {
    TableColumn { term: "Tournaments/place.abbr"; width: 48 }
    TableColumn { width: 62 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { term: "Clubs/Fans"; width: 92 }
    TableColumn { term: "Tournaments/won.abbr"; width: 52 }
    TableColumn { term: "Tournaments/drawn.abbr"; width: 52 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 104 }
    TableColumn { width: 56 }
}
