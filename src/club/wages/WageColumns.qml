import Zyk.Ui

TableColumns {
    TableColumn { term: "Players/Headers/Name" }
    TableColumn { term: "Clubs/Finances/Wage per day"; width: 250 }
    TableColumn { term: "Clubs/Finances/Per season"; width: 170 }
}
