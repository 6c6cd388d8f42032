import Zyk.Ui

// The name, the age, and ten places for skills: those of goalkeepers have other names.
TableColumns {
    id: columns

    property bool areGoalkeepers: false
    property real each: 76

    TableColumn { term: columns.areGoalkeepers ? "Players/Goalkeepers" : "Players/Headers/Name" }
    TableColumn { term: "Players/Headers/Age"; width: 56 }
    TableColumn { term: "Players/Attributes/Strength.abbr"; width: columns.each }
    TableColumn { term: "Players/Attributes/Stamina.abbr"; width: columns.each }
    TableColumn { term: "Players/Attributes/Pace.abbr"; width: columns.each }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/Handling.abbr" : "Players/Attributes/Tackling.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/OneOnOnes.abbr" : "Players/Attributes/Heading.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/Reflexes.abbr" : "Players/Attributes/Positioning.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/AerialAbility.abbr" : "Players/Attributes/Crossing.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/Jumping.abbr" : "Players/Attributes/Passing.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/Communication.abbr" : "Players/Attributes/Technique.abbr"
        width: columns.each
    }
    TableColumn {
        term: columns.areGoalkeepers ? "Players/Attributes/Distribution.abbr" : "Players/Attributes/Finishing.abbr"
        width: columns.each
    }
}
