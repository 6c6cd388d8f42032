import Zyk.Club
import Zyk.Ui

ContinentRowBehaviour {
    height: 56
    name: head.words

    Headline { id: head; y: 12 }
}
