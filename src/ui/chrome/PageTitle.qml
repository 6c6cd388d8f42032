import Zyk.Platform

// The name of a page that has a bar of its own, in capitals as in the top bar.
Label {
    property alias name: words.term

    font: Look.title
    text: "<uppercase>" + words.text

    Label { id: words; visible: false }
}
