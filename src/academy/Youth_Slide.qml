import QtQuick
import Zyk.Academy
import Zyk.Ui

Youth_SlideBehaviour {
    waiting: waiting
    prePullOverlay: choice
    coach: coach
    youthCards: cards

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/youth"

        YouthChoice { id: choice }
        YouthCoach { id: coach }
    }
    YouthCards { id: cards }
}
