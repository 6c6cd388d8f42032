import Zyk.Ui

TableColumns {
    TableColumn { term: "Clubs/World"; width: 150 }
    TableColumn { term: "Users/Manager" }
    TableColumn { term: "Tournaments/TourneyNames/League"; width: 130 }
    TableColumn { width: 112 }
}
