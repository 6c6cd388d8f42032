import Zyk.Ui

TableColumns {
    TableColumn { term: "Tournaments/place.abbr"; width: 62 }
    TableColumn { width: 66 }
    TableColumn { term: "Users/Manager" }
    TableColumn { term: "Tournaments/TourneyNames/League"; width: 112 }
    TableColumn { term: "Tournaments/Tour points.abbr"; width: 100 }
    TableColumn { term: "Clubs/FanSection/Reward"; width: 110 }
}
