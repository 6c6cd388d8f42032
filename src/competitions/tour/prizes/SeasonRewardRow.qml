import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

SeasonRewardRowBehaviour {
    id: row

    height: 84

    ListRow { anchors.fill: parent }
    Label { id: ranking; x: 20; width: 280; height: row.height; font: Look.heading }
    Picture { id: image; x: 310; y: 10; width: 64; height: 64 }
    Label { id: amount; x: 388; width: row.width - 600; height: row.height; font: Look.heading; color: Look.reward }
    MainButton { id: claimBtn; x: row.width - 196; y: 12; width: 180; kind: "reward"; term: "Misc/Buttons/Claim" }
}
