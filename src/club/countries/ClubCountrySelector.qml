import Zyk.Club
import Zyk.Ui

ClubCountrySelectorBehaviour {
    id: selector

    width: 320
    height: 300

    Scroller { id: list; width: selector.width; height: selector.height; clip: true }
}
