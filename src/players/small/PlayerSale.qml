import QtQuick
import Zyk.Players
import Zyk.Ui

PlayerSaleBehaviour {
    id: sale

    property bool isBelow: false  // the card, instead of on its lower edge

    width: 200
    height: 274

    PriceButton {
        id: buttonSellPlayer; x: (sale.width - width) / 2; y: sale.isBelow ? 296 : 244
        width: sale.isBelow ? 220 : 192; height: sale.isBelow ? 46 : 56; kind: sale.isBelow ? "quiet" : "danger"
    }
    Stamp { id: soldStamp; x: 12; y: 100; width: 176 }
}
