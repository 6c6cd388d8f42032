import Zyk.Ui

TableColumns {
    id: columns

    property real room: 1200
    readonly property bool isNarrow: room < 1000

    TableColumn { term: "Players/Headers/Name" }
    TableColumn { term: "Players/Headers/Age"; width: columns.isNarrow ? 70 : 76 }
    TableColumn { term: "Players/Order/Quality"; width: columns.isNarrow ? 176 : 196 }
    TableColumn { term: "Players/Stats/Matches"; width: columns.isNarrow ? 76 : 92 }
    TableColumn { term: "Players/Stats/Goals(scored by player)"; width: columns.isNarrow ? 62 : 84 }
    TableColumn { term: "Players/Stats/Assists.abbr"; width: columns.isNarrow ? 74 : 92 }
    TableColumn { term: "Players/Stats/Best"; width: columns.isNarrow ? 74 : 84 }
    TableColumn { term: "Players/Stats/Rating"; width: columns.isNarrow ? 74 : 92 }
    TableColumn { term: "Players/Stats/Cards"; width: columns.isNarrow ? 70 : 84 }
}
