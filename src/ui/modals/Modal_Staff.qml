import Zyk.Platform
import Zyk.Ui

Modal_StaffBehaviour {
    id: host

    width: 1280
    height: 720
    active: false
    takesTaps: true
    contentContainer: contentContainer

    ModalShade {}
    SceneItem {
        id: contentContainer

        width: host.width
        height: host.height
    }
}
