import Zyk.Club
import Zyk.Platform
import Zyk.Ui

LeagueBadgeBehaviour {
    id: league

    width: 60
    height: 38
    level: chip.words

    Chip {
        id: chip; width: league.width; height: league.height; colour: league.isSuperLeague ? Look.reward : Look.night
    }
}
