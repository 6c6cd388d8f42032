import Zyk.Ui

TableColumns {
    id: columns

    property bool areManagers: false
    property bool hasReputation: areManagers  // else the strength of the team

    TableColumn { term: "Tournaments/place.abbr"; width: 66 }
    TableColumn { width: 70 }
    TableColumn { term: columns.areManagers ? "Users/Manager" : "Clubs/Club" }
    TableColumn { term: "Tournaments/TourneyNames/League"; width: 112 }
    TableColumn { term: columns.hasReputation ? "Clubs/Reputation" : "Clubs/Strength"; width: 238 }
}
