import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubRecordBehaviour {
    id: record

    property bool isEven: false

    ListRow {
        id: row

        anchors.fill: parent
        isEven: record.isEven

        Picture { id: icon; x: -8; y: (record.height - 4 - height) / 2; width: 46; height: 46 }
        Label {
            id: header; x: 48; y: record.height / 2 - 32; width: record.width - 104 - stat2.width; height: 27
            font: Look.note; color: Look.quiet
        }
        Label {
            id: stat1; x: 48; y: record.height / 2 - 6; width: record.width - 104 - stat2.width; height: 32
            font: Look.label
        }
        Label { id: stat2; x: record.width - 40 - width; height: record.height - 4; font: Look.title }
    }
}
