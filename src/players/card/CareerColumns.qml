import Zyk.Ui

TableColumns {
    TableColumn { width: 36 }
    TableColumn { width: 60 }
    TableColumn { term: "Clubs/Club" }
    TableColumn { term: "Players/Stats/Matches"; width: 80 }
    TableColumn { term: "Players/Stats/Goals(scored by player)"; width: 72 }
    TableColumn { term: "Players/Stats/Assists"; width: 116 }
    TableColumn { term: "Players/Stats/Rating"; width: 88 }
}
