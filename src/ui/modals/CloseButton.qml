import Zyk.Ui

// The cross in the corner of a modal, which closes it.
IconButton {
    sign: "icons/close"
    tag: "cross"
}
