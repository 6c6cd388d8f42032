import Zyk.Club
import Zyk.Ui

ContinentRowBehaviour {
    name: head.words

    Headline { id: head; y: 12 }
}
