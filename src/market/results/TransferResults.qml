import QtQuick
import Zyk.Market
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

// The same buttons and the same wages stand beside the book, or above the table.
TransferResultsBehaviour {
    id: results

    readonly property real column: 108

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/transfer"

        PageRoom {
            id: room

            Binder {
                id: binder; width: room.width; height: room.height; buttonsAtBottom: true; showTransferPriceLabels: true
            }
            Panel {
                visible: results.isTable
                y: 68
                width: room.width
                height: room.height - y
                inset: 14

                AttributesScrollerController { id: attributes; anchors { fill: parent; bottomMargin: -8 } }
            }
            Tile {
                id: buttonBackToSearch; width: results.isTable ? 200 : results.column
                height: results.isTable ? 58 : results.column
                icon: "icons/transfer"; term: "Players/Transfer/Search"
            }
            Tile {
                id: buttonView

                x: results.isTable ? 200 + Look.gap : 0
                y: results.isTable ? 0 : results.column + Look.gap
                width: results.isTable ? 200 : results.column
                height: results.isTable ? 58 : results.column
                icon: results.isTable ? "icons/squad" : "icons/training"
                term: results.isTable ? "Players/Transfer/playercards" : "Players/Transfer/attributes"
            }
            WageHandler {
                id: wages
                isUpright: !results.isTable; x: room.width - width; y: results.isTable ? 4 : 0
                height: isUpright ? room.height - 132 : 50
            }
        }
    }
}
