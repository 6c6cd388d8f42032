import QtQuick
import Zyk.Academy
import Zyk.Ui

Youth_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/youth"

        YouthChoice { id: prePullOverlay }
        YouthCoach { id: coach }
    }
    YouthCards { id: youthCards }
}
