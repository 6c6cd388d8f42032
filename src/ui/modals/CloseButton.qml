import Zyk.Ui

// The cross in the corner of a modal.
IconButton {
    sign: "icons/close"
}
