import Zyk.Ui

TableColumns {
    TableColumn { width: 46 }
    TableColumn { width: 78 }
    TableColumn {}
    TableColumn { width: 68 }
    TableColumn { width: 210 }
    TableColumn { width: 84 }
}
