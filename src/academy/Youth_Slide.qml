import QtQuick
import Zyk.Academy
import Zyk.Ui

Youth_SlideBehaviour {
    prePullOverlay: choice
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
