import Zyk.Ui

TableColumns {
    TableColumn { term: "Tournaments/place.abbr"; width: 46 }
    TableColumn { width: 70 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { width: 64 }
    TableColumn { term: "Players/Defense.shortened"; width: 84 }
    TableColumn { term: "Players/Midfield.shortened"; width: 84 }
    TableColumn { term: "Players/Attack.shortened"; width: 84 }
    TableColumn { term: "Players/Goalkeeper.shortened"; width: 84 }
    TableColumn { width: 76 }
}
