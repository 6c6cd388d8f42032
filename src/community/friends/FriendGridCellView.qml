import QtQuick
import Zyk.Community

FriendGridCellViewBehaviour {
    id: row

    Repeater {
        model: 6

        FriendBox {
            required property int index; x: index * row.width / 6 + 5; y: 5; width: row.width / 6 - 10
            height: row.height - 10
        }
    }
}
