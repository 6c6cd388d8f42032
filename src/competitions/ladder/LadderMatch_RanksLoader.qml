import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LadderMatch_RanksLoaderBehaviour {
    id: ranks

    component Rank: MainButton { width: 190; height: 72; kind: "quiet" }

    width: 420
    height: 240

    Label { id: clubName; width: parent.width; height: 56; font: Look.title }
    Grid {
        y: 70
        columns: 2
        spacing: Look.gap

        Rank { id: worldRank; icon: "icons/worldTour" }
        Rank { id: countryRank; icon: "icons/home" }
        Rank { id: leagueRank; icon: "icons/tournaments" }
        Rank { id: clubRank; icon: "icons/fans"; term: "Clubs/Fans" }
    }
}
