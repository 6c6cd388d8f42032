import QtQuick
import Zyk.Club
import Zyk.Ui

Club_PageBehaviour {
    row: row
    main: main

    UI_Page {
        id: row

        ClubMain_Slide { id: main; objectName: "Main" }
    }
}
