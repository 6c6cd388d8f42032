import Zyk.Ui

// The cross in the corner of a modal or a panel, which closes it. "Back" taps it, too.
IconButton {
    sign: "icons/close"
    tag: "cross"
}
