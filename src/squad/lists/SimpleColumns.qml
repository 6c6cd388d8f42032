import Zyk.Ui

TableColumns {
    TableColumn { term: "Players/Headers/Name" }
    TableColumn { term: "Players/Headers/Age"; width: 56 }
    TableColumn { term: "Players/Order/Quality"; width: 196 }
    TableColumn { term: "Players/Stats/Matches"; width: 92 }
    TableColumn { term: "Players/Stats/Goals(scored by player)"; width: 84 }
    TableColumn { term: "Players/Stats/Assists"; width: 92 }
    TableColumn { term: "Players/Stats/Best"; width: 84 }
    TableColumn { term: "Players/Stats/Rating"; width: 92 }
    TableColumn { term: "Players/Stats/Cards"; width: 84 }
}
