import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

// A player or a shirt without a frame: photoType says how much of them.
PhotoShootRequester {
    rawImage: image
    photoType: PhotoShootRequester.UPPER_BODY
    width: 160
    height: 160

    Picture { id: image; anchors.fill: parent }
}
