import Zyk.Ui

TableColumns {
    TableColumn { term: "Tournaments/place.abbr"; width: 98 }
    TableColumn { width: 64 }
    TableColumn {}
    TableColumn { term: "Tournaments/played.abbr"; width: 44 }
    TableColumn { term: "Tournaments/won.abbr"; width: 42 }
    TableColumn { term: "Tournaments/drawn.abbr"; width: 42 }
    TableColumn { term: "Tournaments/lost.abbr"; width: 42 }
    TableColumn { term: "Tournaments/goals.abbr"; width: 78 }
    TableColumn { term: "Tournaments/difference.abbr"; width: 60 }
    TableColumn { term: "Tournaments/form"; width: 146 }
    TableColumn { term: "Tournaments/points.abbr_pts"; width: 74 }
}
