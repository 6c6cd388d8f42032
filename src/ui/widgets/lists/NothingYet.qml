import Zyk.Platform

// Why a list is empty, with a picture above the words.
Label {
    property alias sprite: picture.sprite

    height: 70
    align: Label.Align.Center
    across: Label.Across.Top
    wraps: true
    color: Look.quiet

    Picture { id: picture; x: (parent.width - width) / 2; y: -126; width: 116; height: 116 }
}
