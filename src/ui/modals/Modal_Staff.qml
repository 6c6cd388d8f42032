import Zyk.Platform
import Zyk.Ui

Modal_StaffBehaviour {
    id: host

    width: 1280
    height: 720
    active: false
    takesTaps: true
    contentContainer: container

    ModalShade {}
    SceneItem {
        id: container

        width: host.width
        height: host.height
    }
}
