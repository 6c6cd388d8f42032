import Zyk.Platform

Label {
    color: "red"
}
