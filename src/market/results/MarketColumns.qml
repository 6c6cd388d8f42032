import Zyk.Ui

// The skills, what they make of a player, and what he costs.
SkillColumns {
    each: 68

    TableColumn { term: "Players/Order/Quality.abbr"; width: 62 }
    TableColumn { term: "Players/Transfer/price"; width: 140 }
}
