import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

// A player or a shirt without a frame: photoType says how much of them.
PhotoShootRequester {
    photoType: PhotoShootRequester.UPPER_BODY
    width: 160
    height: 160

    Picture { id: rawImage; anchors.fill: parent }
}
