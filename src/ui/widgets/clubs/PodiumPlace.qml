import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

PodiumPlaceBehaviour {
    id: place

    property int number: 1
    readonly property bool isFirst: number === 1

    league: leagueChip.words

    Item {
        x: -130
        y: block.y - height
        width: place.width + 260
        height: [360, 300, 290][place.number - 1]
        clip: true

        PlayerModel {
            id: winner; x: (parent.width - width) / 2; width: parent.width; height: parent.height * 1.04
            viewMode: PhotoShootRequester.UPPER_BODY; isCaptain: place.isFirst
        }
    }
    Panel {
        id: block

        x: 1
        y: place.height - height
        width: place.width - 2
        height: [258, 212, 184][place.number - 1]
        isPrize: place.isFirst
        inset: 6

        Label {
            y: -6; width: parent.width; height: place.isFirst ? 100 : 64
            align: Label.Align.Center; font: place.isFirst ? Look.face(true, 96) : Look.number
            color: place.isFirst ? Look.reward : Look.white; text: place.rank
        }
        Picture { id: flag; x: 2; y: 5; width: 32; height: 22 }
        Chip {
            id: leagueChip; x: parent.width - width; y: 2; width: implicitWidth - 10; height: 28
            colour: Look.night
        }
        Label {
            id: name; y: parent.height - 92; width: parent.width; height: 34
            align: Label.Align.Center; font: Look.label; color: place.isOwn ? Look.own : Look.white
        }
        Label {
            id: note; y: parent.height - 62; width: parent.width; height: 28
            align: Label.Align.Center; font: Look.note; color: Look.quiet
        }
        Label {
            id: figure; y: parent.height - 34; width: parent.width; height: 34
            align: Label.Align.Center; font: Look.label
        }
    }
    ButtonClickBehaviour {
        id: clickBehaviour; y: block.y - 260; width: parent.width; height: parent.height - y
        takesTaps: true
    }
}
