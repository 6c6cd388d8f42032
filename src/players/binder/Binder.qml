import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

// The book lies in the middle of the room that it gets, with a button on either side. Its left half lies on the right
// one until it opens.
BinderBehaviour {
    id: binder

    property bool buttonsAtBottom: false  // where something else stands beside the book
    readonly property real buttonsAt: buttonsAtBottom ? height - 112 : (height - 112) / 2

    component Cover: Plate {
        width: table.half
        height: table.height
        radius: 20
        color: Qt.lighter(Look.club, 1.15)
        low: Qt.darker(Look.club, 1.7)
        edge: Look.ink
        edgeWidth: 3
    }
    component Leaf: BookLeaf {
        width: table.width
        height: table.height
    }

    IconButton {
        id: buttonLeft; x: table.x - 112; y: binder.buttonsAt; width: 88; height: 112
        sign: "icons/back"; isInteractable: binder.currentPage > 0
    }
    IconButton {
        id: buttonRight; x: table.x + table.width + 24; y: binder.buttonsAt; width: 88; height: 112
        sign: "icons/singleArrow"; kind: "plain"; isInteractable: binder.goesOn
    }
    Label {
        x: buttonLeft.x; y: binder.buttonsAtBottom ? binder.buttonsAt - 48 : binder.height - 48; width: 88; height: 40
        align: Label.Align.Center; font: Look.heading; isOutlined: true
        text: (binder.currentPage + 1) + (binder.isWhole ? " / " + Math.max(1, binder.numberOfPages) : "")
    }
    SceneItem {
        id: table

        readonly property real half: width / 2

        x: (binder.width - width) / 2
        y: (binder.height - height) / 2 + 3
        width: 964
        height: 626

        SceneItem {
            id: book

            width: table.width
            height: table.height
            takesTaps: true

            Halo { x: table.half - 24; y: -24; width: table.half + 48; height: table.height + 54 }
            Cover { x: table.half }
            BookPaper { isRight: true; x: table.half; y: 9; width: table.half - 10; height: table.height - 18 }
            Leaf {
                id: leftPage

                Halo { visible: !leftPage.showsBack; x: -24; y: -24; width: table.half + 24; height: table.height + 54 }
                Cover {}
                BookPaper {
                    visible: !leftPage.showsBack; x: 10; y: 9; width: table.half - 10; height: table.height - 18
                }
            }
            Repeater {  // where the cards will lie
                model: cards.places

                Plate {
                    visible: Math.abs(leftPage.angle) < 20; x: modelData.x + 4; y: modelData.y + 6; width: 192
                    height: 268
                    radius: 14; color: Qt.darker(Look.paper, 1.14); edge: Look.paperShade; edgeWidth: 2
                }
            }
            Leaf {
                id: singlePage

                BookPaper { isRight: true; x: table.half; y: 9; width: table.half - 10; height: table.height - 18 }
            }
        }
        Item {
            id: cards

            // Two and two on either page, then those below.
            readonly property var places: [
                Qt.point(39, 31), Qt.point(259, 31), Qt.point(39, 328), Qt.point(259, 328), Qt.point(505, 31),
                Qt.point(725, 31), Qt.point(505, 328), Qt.point(725, 328)
            ]

            anchors.fill: parent

            Repeater {
                model: cards.places

                PlayerCardController2D {
                    required property point modelData

                    x: modelData.x
                    y: modelData.y
                }
            }
        }
    }
}
