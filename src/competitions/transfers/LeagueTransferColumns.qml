import Zyk.Ui

TableColumns {
    TableColumn { width: 80 }
    TableColumn {}
    TableColumn { width: 64 }
    TableColumn {}
    TableColumn { width: 74 }
    TableColumn { width: 74 }
    TableColumn { width: 74 }
    TableColumn { width: 200 }
}
